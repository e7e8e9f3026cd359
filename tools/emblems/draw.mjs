// Draws the emblems: node tools/emblems/draw.mjs (needs Debian's pngquant)
import { execFileSync } from "node:child_process";
import { readFileSync } from "node:fs";
import { chromium } from "playwright";
import { findChromium, QUIET } from "../chromium.mjs";

const CREST = "../../apps/pellandu/frame/crest";
const ICON = "../../apps/pellandu/app/icon";
/** @type {readonly [drawing: string, picture: string, size: number, margin?: number][]} */
const PICTURES = [
  ["tavrin", "../../public/assets/brand/tavrin", 256],
  ["kelmora", "../../public/assets/brand/kelmora", 1024],
  [CREST, `${ICON}-192`, 192],
  [CREST, `${ICON}-512`, 512],
  // A launcher may cut off a tenth at each side.
  [CREST, `${ICON}-512-maskable`, 512, 10],
];

const browser = await chromium.launch({ executablePath: findChromium(), args: QUIET });
for (const [name, picture, size, margin = 0] of PICTURES) {
  const page = await browser.newPage({ viewport: { width: size, height: size } });
  const drawing = readFileSync(new URL(`${name}.svg`, import.meta.url), "utf8");
  const around = margin ? `body{background:#151310}svg{padding:${margin}vw}` : "";
  const style = `body{margin:0}svg{display:block;box-sizing:border-box;width:100vw;height:100vh}${around}`;
  await page.setContent(`<style>${style}</style>${drawing}`);
  const path = new URL(`${picture}.png`, import.meta.url).pathname;
  await page.screenshot({ path, omitBackground: true });
  // They stand in the shell's first view: a palette is a fifth of the size and looks the same.
  execFileSync("pngquant", ["--force", "--skip-if-larger", "--output", path, "256", path]);
  await page.close();
}
await browser.close();
