import { readFileSync } from "node:fs";
import { expect, test } from "vitest";
import { ENTRIES } from "#content/book/book.ts";

test("a sign that phones may lack is in a face of the book", () => {
  const css = readFileSync(new URL("./signs.css", import.meta.url), "utf8");
  const ranges = [...css.matchAll(/U\+([\dA-F]+)(?:-([\dA-F]+))?/g)].map(([, first, last = first]) =>
    [first, last].map((code) => Number.parseInt(code!, 16)),
  );
  const signs = ENTRIES.flatMap(({ demo }) =>
    demo.id === "script"
      ? demo.cfg.glyphs.flatMap(
          ({ mark }) => mark.match(/[\p{Script=Xsux}\p{Script=Ethi}\p{Script=Hani}\p{Script=Hang}]/gu) ?? [],
        )
      : [],
  );
  expect(signs.length).toBeGreaterThan(0);
  expect(
    signs.filter((sign) => {
      const code = sign.codePointAt(0)!;
      return !ranges.some(([first, last]) => first! <= code && code <= last!);
    }),
  ).toEqual([]);
});
