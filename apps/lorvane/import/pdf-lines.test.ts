import { expect, test } from "vitest";
import { linesToText } from "./pdf-lines.ts";

/** A page of lines, each as wide as the others; a number in front is the size of its letters. */
const page = (...lines: string[]) =>
  lines.map((line, at) => {
    const [, size = "10", text = ""] = /^(?:(\d+)\|)?(.*)$/.exec(line)!;
    return { text, size: Number(size), y: 700 - 12 * at, x: 50, end: 300 };
  });

test("what stands on each page goes, and a sentence goes on over the page", () => {
  const body = (from: string, to: string) => ["Ward school, lesson 1", from, to, "Page 1 of 4"];
  const pages = [
    page("Ward school, lesson 1", "16|Photosynthesis", "Plants make sugar. They begin with photo-", "1"),
    page(...body("synthesis, which needs light and", "water.")),
    page(...body("Osmosis :: water moves", "diffusion of particles")),
    page(...body("12|A larger line that ends.", "11|Small")),
  ];
  expect(linesToText(pages)).toBe(
    [
      "# Photosynthesis",
      "",
      "Plants make sugar. They begin with photosynthesis, which needs light and water.",
      "",
      "Osmosis :: water moves",
      "diffusion of particles",
      "",
      "A larger line that ends.",
      "Small",
    ].join("\n"),
  );
});
