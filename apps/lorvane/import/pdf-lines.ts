import { closeUp } from "./close-up.ts";
import { findTables } from "./pdf-tables.ts";
import { lineOf, type PdfWords } from "./pdf-words.ts";

export interface Row {
  readonly y: number;
  readonly size: number;
  readonly text: string;
  /** From where to where it reaches; a table's row is never continued. */
  readonly x?: number;
  readonly end?: number;
}

/** The lines of a page, and the rows of its tables, whose cells have a tab between them. */
export const rowsOf = (words: readonly PdfWords[]): Row[] =>
  findTables(words.filter(({ text }) => text.trim())).flatMap(({ table, words: plain }) => [
    ...linesOf(plain),
    ...table.map(({ y, size, cells }) => ({ y, size, text: cells.join("\t") })),
  ]);

/**
 * They follow the file's own order, in which one column stands behind the other: sorted by height, each line would run
 * across both.
 */
function linesOf(words: readonly PdfWords[]): Row[] {
  const rows: { y: number; size: number; words: PdfWords[] }[] = [];
  for (const word of words) {
    const row = rows.at(-1);
    if (row && Math.abs(row.y - word.y) < 0.45 * Math.max(word.size, row.size)) {
      row.words.push(word);
      row.size = Math.max(row.size, word.size);
    } else rows.push({ y: word.y, size: word.size, words: [word] });
  }
  return rows
    .map(({ y, size, words: own }) => ({
      y,
      size,
      text: lineOf(own),
      x: Math.min(...own.map(({ x }) => x)),
      end: Math.max(...own.map(({ x, width }) => x + width)),
    }))
    .filter(({ text }) => text);
}

/** A line that begins something of its own: a bullet, a number, a choice, a question. */
const NEW_ITEM = /^(?:[-*•●▪◦#]|\d+[.)]|\(?[a-h][.)]|[qa]\s*[:.)]|answer\s*:|t\/f|(?:true|false)\s*:)/i;
const LABEL = /^[A-Z][^:]{0,60}:\s/;
const PAGE_NUMBER = /^(?:page\s*)?\d+(?:\s*(?:of|\/)\s*\d+)?$/i;
/** A header or footer is no longer than that. */
const SHORT = 90;

/** The most usual size of letters, counted by letters. */
function bodySize(pages: readonly (readonly Row[])[]): number {
  const letters = new Map<number, number>();
  for (const { size, text } of pages.flat())
    letters.set(Math.round(size), (letters.get(Math.round(size)) ?? 0) + text.length);
  const [usual] = [...letters].sort(([a, many], [b, more]) => more - many || a - b)[0] ?? [];
  return usual || 11;
}

const shapeOf = (text: string) => text.replace(/\d+/g, "#");

/** What stands on most pages alike belongs to the paper, not to the text. */
function runningLines(pages: readonly (readonly Row[])[]): (row: Row) => boolean {
  const counts = new Map<string, number>();
  for (const page of pages)
    for (const shape of new Set(page.map(({ text }) => shapeOf(text)))) counts.set(shape, (counts.get(shape) ?? 0) + 1);
  const most = pages.length >= 4 ? 0.6 * pages.length : Number.POSITIVE_INFINITY;
  return ({ text }) => PAGE_NUMBER.test(text) || (text.length < SHORT && counts.get(shapeOf(text))! >= most);
}

/** The lines around a line by which one sees how wide its column is. */
const AROUND = 2;

/** The next line's first word would have had room: whoever began a new line meant it, as in a list without signs. */
function isEnded(page: readonly Row[], at: number): boolean {
  const [last, next] = [page[at - 1], page[at]!];
  if (last?.x === undefined || last.end === undefined || /^[\p{Ll}(]/u.test(next.text)) return false;
  const ends = page
    .slice(Math.max(0, at - 1 - AROUND), at + 1 + AROUND)
    .flatMap(({ x, end }) =>
      x !== undefined && end !== undefined && Math.abs(x - last.x!) < 3 * last.size ? end : [],
    );
  const word = (next.text.search(/\s|$/) + 1) * 0.6 * next.size;
  return Math.max(...ends) - last.end > word;
}

function goesOn(last: string, text: string): boolean {
  if (!last || NEW_ITEM.test(text) || LABEL.test(text) || /::|\t/.test(last) || text.includes("\t")) return false;
  return /[\p{Ll},;\-–(]$/u.test(last) || /^[\p{Ll}(]/u.test(text);
}

const joined = (last: string, text: string): string =>
  /\p{Ll}-$/u.test(last) ? last.slice(0, -1) + text : `${last} ${text}`;

/** The line that a sentence at the top of a page goes on from, on the page before. */
function overThePage(lines: readonly string[], { text }: Row): number {
  const at = lines.findLastIndex(Boolean);
  const isOpen = at >= 0 && /[\p{Ll},-]$/u.test(lines[at]!) && !/^#|::|\t/.test(lines[at]!);
  return isOpen && /^\p{Ll}/u.test(text) && !text.includes("\t") && !NEW_ITEM.test(text) ? at : -1;
}

/** The text of a PDF, in the form in which people write their notes: headings, paragraphs, lists. */
export function linesToText(pages: readonly (readonly Row[])[]): string {
  const body = bodySize(pages);
  const isRunning = runningLines(pages);
  const lines: string[] = [];
  for (const page of pages) {
    let before: Row | undefined;
    let isTop = true;
    for (const [at, row] of page.entries()) {
      if (isRunning(row)) continue;
      const { text, size, y } = row;
      const open = isTop ? overThePage(lines, row) : -1;
      isTop = false;
      if (open >= 0) {
        lines.splice(open, lines.length, joined(lines[open]!, text));
        before = row;
        continue;
      }
      if (size >= 1.18 * body && text.length < SHORT && !/[.,;]$/.test(text)) {
        lines.push("", `${size >= 1.55 * body ? "#" : "##"} ${text}`, "");
        before = undefined;
        continue;
      }
      // At the top of the next column the sentence goes on.
      const isApart = !before || before.y - y > 1.75 * before.size;
      const last = lines.at(-1) ?? "";
      if (!isApart && !isEnded(page, at) && goesOn(last, text)) lines[lines.length - 1] = joined(last, text);
      else {
        const isTable = text.includes("\t") && last.includes("\t");
        if (isApart && last && !isTable) lines.push("");
        lines.push(text.replace(/^[●▪◦]\s*/, "- "));
      }
      before = row;
    }
    lines.push("");
  }
  return closeUp(lines.join("\n"));
}
