import { askWorker } from "#common/worker/ask-worker.ts";
import type { Reading } from "./parse.worker.ts";

/** The cards in a study text, and how many words it has: read away from the page's thread. */
export const readText = (text: string): Promise<Reading> =>
  askWorker(new Worker(new URL("./parse.worker.ts", import.meta.url), { type: "module" }), text);
