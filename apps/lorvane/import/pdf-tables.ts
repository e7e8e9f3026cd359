import { lineOf, type PdfWords } from "./pdf-words.ts";
import { isHead } from "./table-text.ts";

interface Line {
  y: number;
  end: number;
  words: PdfWords[];
}

/** Lines that stand below each other, as in a table's cell or a column of text. */
interface Cell {
  x: number;
  size: number;
  lines: Line[];
}

/** A table's row: what stands in its cells. */
interface TableRow {
  readonly y: number;
  readonly size: number;
  readonly cells: readonly string[];
}

/** Between two cells there is more room than between two words; in one of a table's rows much more. */
const [GAP, WIDE_GAP] = [0.5, 1.2];
/** A higher one is a column of the page. */
const MOST_LINES = 12;

/** How far below a cell its next line may stand: as far as the one before, where there is one. */
function farthest({ lines, size }: Cell): number {
  const [last, before] = lines.toReversed();
  return before ? 1.15 * (before.y - last!.y) : 1.7 * size;
}

/** Cuts a page's words, in the order of the file, into lines that stand below each other. */
function cellsOf(words: readonly PdfWords[]): Cell[] {
  const cells: Cell[] = [];
  for (const word of words) {
    const cell = cells.at(-1);
    const line = cell?.lines.at(-1);
    const size = Math.max(word.size, cell?.size ?? 0);
    const down = line ? line.y - word.y : 0;
    if (line && Math.abs(down) < 0.45 * size && word.x - line.end < GAP * size && word.x > line.end - size) {
      line.words.push(word);
      line.end = Math.max(line.end, word.x + word.width);
      continue;
    }
    const next: Line = { y: word.y, end: word.x + word.width, words: [word] };
    if (cell && down > 0.45 * size && down < farthest(cell) && Math.abs(word.x - cell.x) < 2) cell.lines.push(next);
    else cells.push({ x: word.x, size: word.size, lines: [next] });
  }
  return cells;
}

const topOf = ({ lines }: Cell) => lines[0]!.y;
const endOf = ({ lines }: Cell) => Math.max(...lines.map(({ end }) => end));

/** Cells side by side, with their tops on one line. */
function rowsOf(cells: readonly Cell[]): Cell[][] {
  const rows: Cell[][] = [];
  for (const cell of cells) {
    const last = rows.at(-1)?.at(-1);
    const isBeside =
      last &&
      Math.abs(topOf(last) - topOf(cell)) < 0.45 * cell.size &&
      cell.x > endOf(last) &&
      Math.max(last.lines.length, cell.lines.length) <= MOST_LINES;
    if (isBeside) rows.at(-1)!.push(cell);
    else rows.push([cell]);
  }
  return rows;
}

const hasWideGap = (row: readonly Cell[]) =>
  row.some((cell, at) => at > 0 && cell.x - endOf(row[at - 1]!) > WIDE_GAP * cell.size);

const isSameTable = (one: readonly Cell[], other: readonly Cell[]) =>
  one.length > 1 &&
  one.length === other.length &&
  topOf(other[0]!) < topOf(one[0]!) &&
  one.every((cell, at) => Math.abs(cell.x - other[at]!.x) < 3);

/** Titles with the numbers of their pages. */
function isContents(rows: readonly TableRow[]): boolean {
  const numbers = rows.map(({ cells }) => (/^\d+$/.test(cells.at(-1)!) ? Number(cells.at(-1)) : Number.NaN));
  return numbers.every((number, at) => number >= (numbers[at - 1] ?? 0));
}

const SIGN = /^(?:[•●▪◦–-]|\d+[.)]?|\(?[a-z][.)])$/i;

/** The signs of a list may stand as far from its words as a cell does from the next. */
const isList = (rows: readonly TableRow[]): boolean => rows.every(({ cells }) => SIGN.test(cells[0]!));

/**
 * The tables of a page, whole, each with the words before it. Two rows whose cells stand below each other make one; a page
 * in two columns has no second row.
 */
export function findTables(words: readonly PdfWords[]): { words: PdfWords[]; table: TableRow[] }[] {
  const parts: { words: PdfWords[]; table: TableRow[] }[] = [];
  const rows = rowsOf(cellsOf(words));
  const say = ({ lines }: Cell) =>
    lines
      .map((line) => lineOf(line.words))
      .join(" ")
      .replace(/(\p{Ll})- (?=\p{Ll})/gu, "$1");
  let plain: PdfWords[] = [];
  for (let at = 0; at < rows.length; ) {
    let end = at + 1;
    while (end < rows.length && isSameTable(rows[end - 1]!, rows[end]!)) end++;
    const own = rows.slice(at, end);
    const table = own.map((row) => ({ y: topOf(row[0]!), size: row[0]!.size, cells: row.map(say) }));
    if (table.length > 1 && own.some(hasWideGap) && !isContents(table) && !isList(table)) {
      parts.push({ words: plain, table: table.slice(isHead(table[0]!.cells) ? 1 : 0) });
      plain = [];
    } else plain.push(...own.flat().flatMap(({ lines }) => lines.flatMap((line) => line.words)));
    at = end;
  }
  return [...parts, { words: plain, table: [] }];
}
