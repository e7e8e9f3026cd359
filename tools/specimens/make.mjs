// Makes the things that the book's plates keep as files, all of them or those named: node tools/specimens/make.mjs handAxe
// Needs Python with numpy; the drawings on some of them also Chromium, and the fonts that drawings.html names.
import { spawnSync } from "node:child_process";
import { existsSync, mkdtempSync, readdirSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { delimiter, join } from "node:path";
import { fileURLToPath } from "node:url";
import { chromium } from "playwright";
import { findChromium, QUIET } from "../chromium.mjs";
import { pack } from "./pack.mjs";

const here = (/** @type {string} */ file) => fileURLToPath(new URL(file, import.meta.url));
const MODELS = "../../apps/pellandu/zerun/suites/priscala/models";
const sculptorOf = (/** @type {string} */ name) =>
  here(`./things/${name.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`)}.py`);

const all = readdirSync(here("./things")).flatMap((file) =>
  file.endsWith(".py") ? [file.slice(0, -3).replace(/_(\w)/g, (_, letter) => letter.toUpperCase())] : [],
);
const names = process.argv.slice(2);
const folder = mkdtempSync(join(tmpdir(), "specimens-"));
const browser = await chromium.launch({ executablePath: findChromium(), args: QUIET });
const page = await browser.newPage();
await page.goto(new URL("./drawings.html", import.meta.url).href);
for (const name of names.length ? names : all) {
  if (!existsSync(sculptorOf(name))) throw new Error(`Nobody shapes a ${name}.`);
  const shaped = join(folder, name);
  const { status } = spawnSync("python3", [sculptorOf(name), shaped], {
    stdio: "inherit",
    env: {
      ...process.env,
      PYTHONPATH: [here("."), here("../body-model")].join(delimiter),
      PYTHONDONTWRITEBYTECODE: "1",
    },
  });
  if (status) process.exit(status);
  /** @type {{ color: string, relief: string } | undefined} */
  const drawn = await page.evaluate((thing) => /** @type {any} */ (globalThis).drawingOf(thing), name);
  const bytes = (/** @type {string} */ address) => Buffer.from(address.split(",")[1] ?? "", "base64");
  const pictures = drawn && { color: bytes(drawn.color), relief: bytes(drawn.relief) };
  await pack(shaped, here(`${MODELS}/${name}.glb`), name, pictures);
}
await browser.close();
rmSync(folder, { recursive: true });
