/** Some words as they stand on a PDF's page: `y` grows upward. */
export interface PdfWords {
  readonly text: string;
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly size: number;
}

/** Words that stand beside each other, as text. */
export function lineOf(words: PdfWords[]): string {
  let line = "";
  let end = Number.NEGATIVE_INFINITY;
  for (const { text, x, width, size } of words.sort((a, b) => a.x - b.x)) {
    const isApart = x - end > 0.18 * size;
    line += (line && isApart && !/\s$/.test(line) && !/^\s/.test(text) ? " " : "") + text;
    end = x + width;
  }
  return line.replace(/\s+/g, " ").trim();
}
