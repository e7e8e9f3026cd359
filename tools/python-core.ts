import { existsSync, readFileSync } from "node:fs";
import type { Plugin } from "vite";

const ARCHIVE = "apps/pellandu/zerun/web/core.zip";
const PAGE = "/apps/pellandu/zerun/index.html";
const FOLDER = "assets/zerun-core/";
/** What the runtime reads when it starts. */
const RUNTIME = ["pyodide.mjs", "pyodide.asm.mjs", "pyodide.asm.wasm", "python_stdlib.zip", "pyodide-lock.json"];

/**
 * Where somebody has put the closed analysis core beside Zerun's worker, it is packed with the runtime that it needs, and
 * the page says where they lie. Without it, Zerun has its own core, and none of the runtime's 13 MB.
 */
export const pythonCore: Plugin = {
  name: "python-core",
  apply: "build",
  generateBundle() {
    if (!existsSync(ARCHIVE)) return;
    const pack = (from: string, name: string) =>
      this.emitFile({ type: "asset", fileName: FOLDER + name, source: readFileSync(from) });
    pack(ARCHIVE, "core.zip");
    for (const name of RUNTIME) pack(`node_modules/pyodide/${name}`, name);
  },
  transformIndexHtml: (_html, { path }) => {
    if (path !== PAGE || !existsSync(ARCHIVE)) return [];
    const up = "../".repeat(path.split("/").length - 2);
    const content = `${up}${FOLDER}core.zip ${up}${FOLDER}`;
    return [{ tag: "meta", attrs: { name: "zerun-python", content }, injectTo: "head" }];
  },
};
