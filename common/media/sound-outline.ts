import { askWorker } from "../worker/ask-worker.ts";

export interface SoundOutline {
  /** In seconds. */
  duration: number;
  /** How loud each part is, the loudest being 1. */
  peaks: number[];
}

/**
 * The outline of a file's sound, read as a stream: an hour takes some seconds and no memory, and a film's pictures are
 * never read. Null without a sound; without parts where this device can only play it.
 */
export const soundOutline = (file: Blob, parts = 600, signal?: AbortSignal): Promise<SoundOutline | null> =>
  askWorker(
    new Worker(new URL("./sound-outline.worker.ts", import.meta.url), { type: "module" }),
    { file, parts },
    { signal },
  );
