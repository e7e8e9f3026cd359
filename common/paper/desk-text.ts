/** The plain text in which members write. Nothing else in it is markup: what they type is shown as typed. */

export interface TextBlock {
  readonly kind: "heading" | "quotation" | "paragraph";
  readonly lines: readonly string[];
}

/** Its blocks, which blank lines part. */
export const blocksOf = (text: string): readonly TextBlock[] =>
  text.split(/\n\s*\n/).flatMap((part): TextBlock[] => {
    const block = part.trim();
    if (!block) return [];
    if (block.startsWith("## ")) return [{ kind: "heading", lines: [block.slice(3).replace(/\s+/g, " ")] }];
    const lines = block.split(/\r?\n/);
    if (!block.startsWith("> ")) return [{ kind: "paragraph", lines }];
    return [{ kind: "quotation", lines: lines.map((line) => line.replace(/^> ?/, "")) }];
  });

const WORDS_A_MINUTE = 220;

/** How long it takes to read. */
export const minutesOf = (text: string): number => Math.max(1, Math.round(text.split(/\s+/).length / WORDS_A_MINUTE));
