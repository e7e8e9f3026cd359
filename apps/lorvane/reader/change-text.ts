import { between, strip, words } from "../format/marks.ts";

/** Where a line of the text begins and ends. */
function lineAround(text: string, at: number): [start: number, end: number] {
  const end = text.indexOf("\n", at);
  return [text.lastIndexOf("\n", at - 1) + 1, end < 0 ? text.length : end];
}

/** Without the blanks that a finger takes along. */
function trimmed(text: string, from: number, to: number): [from: number, to: number] {
  const chosen = text.slice(from, to);
  const start = from + chosen.length - chosen.trimStart().length;
  return [start, Math.max(start, from + chosen.trimEnd().length)];
}

const SIGNS = ["==", "**", "`"];

/** The highlight that lies around these words. */
export function highlightAround(text: string, from: number, to: number): { start: number; end: number } | undefined {
  const [begin, stop] = lineAround(text, from);
  for (const { start, end } of between(text.slice(begin, stop), "=="))
    if (begin + start <= from && begin + end >= to) return { start: begin + start, end: begin + end };
  return undefined;
}

/**
 * The text with these words highlighted, where they stand, or with their highlight taken away. Nothing when they reach
 * over a line's end or through the middle of other marks.
 */
export function withHighlight(text: string, chosenFrom: number, chosenTo: number): string | undefined {
  const [from, to] = trimmed(text, chosenFrom, chosenTo);
  const around = highlightAround(text, from, to);
  if (around)
    return text.slice(0, around.start) + text.slice(around.start + 2, around.end - 2) + text.slice(around.end);
  const words = text.slice(from, to);
  const isCut =
    SIGNS.some((sign) => words.split(sign).length % 2 === 0) || words.split("{{").length !== words.split("}}").length;
  if (!words || words.includes("\n") || isCut) return undefined;
  return `${text.slice(0, from)}==${words.replaceAll("==", "")}==${text.slice(to)}`;
}

const SENTENCE_END = /[.!?]+(?=\s)/g;

/** A card that asks for these words in their sentence; nothing when they are all of it. */
export function blankIn(
  text: string,
  chosenFrom: number,
  chosenTo: number,
): { text: string; answer: string } | undefined {
  const [from, to] = trimmed(text, chosenFrom, chosenTo);
  let [start, end] = lineAround(text, from);
  if (to > end) return undefined;
  const line = start;
  for (const { 0: marks, index } of text.slice(start, end).matchAll(SENTENCE_END)) {
    const stop = line + index + marks.length;
    if (stop <= from) start = stop;
    else if (stop >= to) {
      end = stop;
      break;
    }
  }
  const plain = (part: string) => part.replace(/\{\{(?:c\d+::)?|\}\}/g, "");
  const before = plain(text.slice(start, from)).replace(/^\s*(?:#{1,6}|[-*•]|\d+[.)])\s+/, "");
  const answer = strip(plain(text.slice(from, to)));
  const sentence = strip(`${before}${answer}${plain(text.slice(to, end))}`);
  if (!answer || words(sentence) < 3 || sentence === answer) return undefined;
  return { text: strip(`${before}{{${answer}}}${plain(text.slice(to, end))}`), answer };
}
