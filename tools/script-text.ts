import { build, type Plugin } from "vite";

const ASKED = "?script-text=";

/**
 * `import text from "./player.ts?script-text=TFCanvas"` gives a module and all it imports as the text of one script,
 * which leaves the module's exports under that name. For pages that we write into files: there is nothing beside them.
 */
export const scriptText: Plugin = {
  name: "script-text",
  enforce: "pre",
  async load(id) {
    const [entry, name] = id.split(ASKED);
    if (!entry || !name) return undefined;
    const { code, moduleIds } = await textOfScript(entry, name);
    for (const module of moduleIds) if (!module.startsWith("\0")) this.addWatchFile(module);
    return { code: `export default ${JSON.stringify(code)}`, moduleType: "js", map: null };
  },
};

/** A module and all that it imports as one script, for where no module can stand. */
export async function textOfScript(entry: string, name: string, define: Record<string, string> = {}) {
  const made = await build({
    configFile: false,
    logLevel: "warn",
    publicDir: false,
    define,
    build: {
      write: false,
      // It has to run wherever the file is opened.
      target: "es2022",
      lib: { entry, name, formats: ["iife"], fileName: "script" },
      rolldownOptions: { onLog: (level, log, handle) => handle(level === "warn" ? "error" : level, log) },
    },
  });
  const [output] = Array.isArray(made) ? made : [made];
  if (!output || !("output" in output) || output.output.length !== 1)
    throw new Error(`${entry} is more than one script`);
  return output.output[0];
}
