import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test } from "vitest";

const DIST = process.env.DIST ?? "dist";

const sheetsOf = (app: string) => {
  const page = readFileSync(join(DIST, "tavrin-apps", app, "index.html"), "utf8");
  return [...page.matchAll(/assets\/[^"]+\.css/g)].map(([path]) => path);
};
/** The parts of a page that a sheet has to do with: `@scope (.toast)`. */
const partsIn = (css: string) => [...css.matchAll(/@scope ?\(([^{]*)\)/g)].map(([, part = ""]) => part);

test("what all applications start with has styles of nobody's own: their names would reach the others' pages", () => {
  const [first = [], ...others] = ["movrik", "pennack", "lorvane", "vitrel"].map(sheetsOf);
  const common = first.filter((sheet) => others.every((sheets) => sheets.includes(sheet)));
  const known = ["apps/kit", "common"].flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: "utf8" })
      .filter((file) => file.endsWith(".css"))
      .flatMap((file) => partsIn(readFileSync(join(folder, file), "utf8"))),
  );
  const plain = (part: string) => part.replace(/\s/g, "");
  const shown = common.flatMap((sheet) => partsIn(readFileSync(join(DIST, sheet), "utf8")));
  expect(shown.length).toBeGreaterThan(5);
  expect(shown.filter((part) => !known.map(plain).includes(plain(part)))).toEqual([]);
});
