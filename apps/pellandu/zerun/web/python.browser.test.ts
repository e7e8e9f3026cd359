import { strToU8, zipSync } from "fflate";
import { expect, test, vi } from "vitest";
import { startPython } from "./python.ts";
import type { Core } from "./serve.ts";

const CORE = `
import json, os, sqlite3

class ZerunCore:
    def __init__(self, data, app, autopilot, drevik_dir, export_dir):
        assert app == "/zerun/app" and not autopilot and drevik_dir == "" and os.path.isdir(export_dir)
        self.database = sqlite3.connect(data + "/kept.db")
        self.database.execute("create table if not exists places (name text)")
        self.left = 2

    def dispatch(self, request):
        if request["cmd"] == "places.save":
            self.database.execute("insert into places values (?)", (request["args"]["name"],))
            self.database.commit()
        if request["cmd"] == "fail":
            raise ValueError("no such thing")
        names = [name for (name,) in self.database.execute("select name from places")]
        return {"ok": True, "result": names}
`;
const SHIM = `
def tick(core):
    core.left -= 1
    return core.left > 0
`;

const archive = () => {
  const files = { "zerun/__init__.py": "", "zerun/core.py": CORE, "web_shim.py": SHIM };
  const zipped = zipSync(Object.fromEntries(Object.entries(files).map(([name, text]) => [name, strToU8(text)])));
  return URL.createObjectURL(new Blob([zipped as Uint8Array<ArrayBuffer>]));
};
const runtime = new URL("/node_modules/pyodide/", location.href).href;
const ask = async (core: Core, cmd: string, args = {}) =>
  JSON.parse(await core.dispatch(JSON.stringify({ suite: "zerun", cmd, args })));

test("a core in Python answers, reads its feeds, and finds next time what it was told", async () => {
  const core = await startPython({ archive: archive(), runtime });
  expect(await ask(core, "places.save", { name: "Sainte-Rose" })).toEqual({ ok: true, result: ["Sainte-Rose"] });
  expect([core.tick(), core.tick()]).toEqual([true, false]);
  expect(() => core.dispatch(JSON.stringify({ cmd: "fail" }))).toThrow("no such thing");
  await core.save!();
  const next = await startPython({ archive: archive(), runtime });
  expect(await ask(next, "places.list")).toEqual({ ok: true, result: ["Sainte-Rose"] });
});

test("without its archive it says so", async () => {
  vi.stubGlobal("fetch", async () => new Response("", { status: 404 }));
  await expect(startPython({ archive: "core.zip", runtime })).rejects.toThrow("Zerun could not load its core.");
  vi.unstubAllGlobals();
});
