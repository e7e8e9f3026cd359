import type { Core } from "./serve.ts";

/** Where the package has the closed core and the runtime that it needs. */
export interface PythonFiles {
  archive: string;
  /** Ends with a slash. */
  runtime: string;
}

/** The little that is asked of the runtime. */
interface Runtime {
  FS: {
    mkdirTree(path: string): void;
    mount(type: unknown, options: object, path: string): void;
    syncfs(populate: boolean, done: (error: unknown) => void): void;
    filesystems: { IDBFS: unknown };
  };
  loadPackage(names: string): Promise<unknown>;
  unpackArchive(archive: ArrayBuffer, format: string, options: { extractDir: string }): void;
  runPython(code: string): unknown;
  globals: { get(name: string): (payload: string) => string };
}

const START = `
import json, sys
sys.path.insert(0, "/zerun")
import web_shim
from zerun.core import ZerunCore
core = ZerunCore("/data", "/zerun/app", autopilot=False, drevik_dir="", export_dir="/data/exports")
def dispatch(payload):
    return json.dumps(core.dispatch(json.loads(payload)))
`;

/** Starts the closed analysis core, which is written in Python, where the package holds one. */
export async function startPython({ archive, runtime }: PythonFiles): Promise<Core> {
  const answer = await fetch(archive, { cache: "no-cache" });
  if (!answer.ok) throw new Error("Zerun could not load its core.");
  const { loadPyodide } = await import(/* @vite-ignore */ `${runtime}pyodide.mjs`);
  const python: Runtime = await loadPyodide({
    indexURL: runtime,
    stdout: () => {},
    stderr: (line: string) => console.debug("[zerun]", line),
  });
  const { FS } = python;
  // The database that the core is written for is part of the runtime.
  FS.mkdirTree("/zerun");
  python.unpackArchive(await answer.arrayBuffer(), "zip", { extractDir: "/zerun" });

  FS.mkdirTree("/data/exports");
  const sync = (populate: boolean) =>
    new Promise<void>((done, fail) => FS.syncfs(populate, (error) => (error ? fail(error) : done())));
  let keeps = true;
  try {
    FS.mount(FS.filesystems.IDBFS, {}, "/data");
    await sync(true).catch(() => {});
    FS.mkdirTree("/data/exports");
  } catch (error) {
    keeps = false;
    console.warn("[zerun] browser storage is not available; nothing will be kept", error);
  }
  python.runPython(START);
  const dispatch = python.globals.get("dispatch");
  return {
    dispatch: (payload) => dispatch(payload),
    tick: () => python.runPython("web_shim.tick(core)") === true,
    save: () => (keeps ? sync(false) : Promise.resolve()),
  };
}
