import { ZerunCore } from "../core/core.ts";
import { type PythonFiles, startPython } from "./python.ts";
import { type Core, serveCore, type WorkerRequest } from "./serve.ts";
import { openShelf } from "./shelf.ts";

/** The page's first word: which core there is. */
export interface Beginning {
  begin: { python: PythonFiles | null };
}

const { promise: starting, resolve } = Promise.withResolvers<Core>();
const serve = serveCore(starting, (reply) => postMessage(reply));

addEventListener("message", ({ data }: MessageEvent<Beginning | WorkerRequest>) => {
  if ("payload" in data) serve(data);
  else resolve(data.begin.python ? startPython(data.begin.python) : new ZerunCore(openShelf()));
});
