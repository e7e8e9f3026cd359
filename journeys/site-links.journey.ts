import { existsSync, readdirSync, readFileSync } from "node:fs";
import { dirname, join, normalize } from "node:path";
import { expect, test } from "vitest";

const DIST = process.env.DIST ?? "dist";
const ROOT = join(DIST, "tavrin-apps/pellandu");

test("every link of the community's site leads to a page, every anchor to its place, and no picture is missing", () => {
  const pages = readdirSync(ROOT, { recursive: true, encoding: "utf8" }).filter(
    (file) => file.endsWith(".html") && !file.startsWith("zerun/"),
  );
  const texts = new Map<string, string>();
  const textOf = (file: string) => {
    if (!texts.has(file)) texts.set(file, existsSync(file) ? readFileSync(file, "utf8") : "");
    return texts.get(file)!;
  };
  const dead: string[] = [];
  for (const page of pages) {
    const file = join(ROOT, page);
    for (const [, address] of textOf(file).matchAll(/\s(?:href|src)="([^"]+)"/g)) {
      if (/^[a-z-]+:/.test(address!)) continue;
      const [, path, anchor] = /^([^?#]*)[^#]*#?(.*)$/.exec(address!.replaceAll("&amp;", "&"))!;
      const to = path ? normalize(join(dirname(file), path)) : file;
      // The native file server answers an address without a dot with the shell's own page.
      const stands = to.includes(".") && existsSync(to) && !to.endsWith("/");
      const isPlace = !anchor || !to.startsWith(ROOT) || textOf(to).includes(`id="${anchor}"`);
      if (!stands || !isPlace) dead.push(`${page} → ${address}`);
    }
  }
  expect(dead).toEqual([]);
  expect(pages.length).toBeGreaterThan(10);
});
