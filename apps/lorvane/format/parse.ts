import type { Content, FoundItem } from "../study/item.ts";
import { between, type Marked, strip, withoutNumber, words } from "./marks.ts";
import { frontOf, itemBack } from "./sides.ts";

/** A text, line by line, as the rules look at it. */
class Lines {
  /** As they were written: an indent continues what stands above it. */
  readonly raw: readonly string[];
  readonly lines: readonly string[];
  /** For each line the next one from there on that is blank or an answer. */
  readonly #stops: Int32Array;
  /** Up to here no line has choices below it that make a question. */
  noChoicesBefore = 0;

  constructor(text: string) {
    this.raw = text.replaceAll("\r", "").split("\n");
    this.lines = this.raw.map((line) => line.trim());
    this.#stops = new Int32Array(this.lines.length + 1).fill(this.lines.length);
    for (let at = this.lines.length - 1; at >= 0; at--)
      this.#stops[at] = !this.lines[at] || ANSWER.test(this.lines[at]!) ? at : this.#stops[at + 1]!;
  }

  at = (place: number): string => this.lines[place] ?? "";
  stopFrom = (place: number): number => this.#stops[place] ?? this.lines.length;

  /** What stands indented below a line and belongs to it, and the line after that. */
  indented(from: number, indent: RegExp): [more: string[], next: number] {
    let next = from;
    while (next < this.raw.length && indent.test(this.raw[next]!)) next++;
    return [this.lines.slice(from, next), next];
  }
}

/** What a rule has made of a line: its cards, or a new topic, and where to go on. */
interface Read {
  readonly items?: readonly (Content & { auto?: true })[];
  readonly topic?: string;
  readonly next: number;
}
type Rule = (line: string, at: number, text: Lines) => Read | undefined;

const ANSWER = /^(?:a|answer)\s*[:.)]/i;
const BULLET = /^(?:[-*•]|\d+[.)])\s+/;
const INDENTED = /^\s+\S/;
const INDENTED_TEXT = /^\s{2,}[^\s\-*•]/;

/** The cards in a study text, in the order of the text. It takes any text; a line that says nothing to it gives none. */
export function parse(text: string): FoundItem[] {
  const source = new Lines(text);
  const items: FoundItem[] = [];
  const known = new Map<string, FoundItem>();
  let topic = "";
  for (let at = 0; at < source.lines.length; ) {
    const line = source.at(at);
    const read = line ? readLine(line, at, source) : undefined;
    topic = read?.topic ?? topic;
    for (const found of read?.items ?? []) {
      const item = apart({ ...found, topic }, known.get(keyOf(found)));
      const key = keyOf(item);
      if (known.has(key)) continue;
      known.set(key, item);
      items.push(item);
    }
    at = read?.next ?? at + 1;
  }
  return items;
}

/** On slides many topics have a "Normal" or "Types" of their own: each is asked with its topic. */
function apart(item: FoundItem, first: FoundItem | undefined): FoundItem {
  const isOther = first && item.topic && first.topic !== item.topic && itemBack(first) !== itemBack(item);
  return isOther && item.type === "term" ? { ...item, term: `${item.term} (${item.topic})` } : item;
}

function readLine(line: string, at: number, text: Lines): Read | undefined {
  for (const rule of RULES) {
    const read = rule(line, at, text);
    if (read) return read;
  }
  return undefined;
}

/** By this two cards are one: their type, and what stands on their front. */
export const keyOf = (item: Content): string => `${item.type}|${frontOf(item).toLowerCase()}`;

const heading: Rule = (line, at) => {
  const title = /^#{1,6}\s+(.+)$/.exec(line)?.[1];
  return title === undefined ? undefined : { topic: strip(title), next: at + 1 };
};

const question: Rule = (line, at, text) => {
  const first = /^(?:q|question)\s*[:.)]\s*(.+)$/i.exec(line)?.[1];
  if (!first) return undefined;
  // "Q:" over lettered choices of which one is marked: the first of them would be taken for the answer.
  const choices = readChoices(first, at, text);
  if (choices) return choices;
  const stop = text.stopFrom(at + 1);
  if (!text.at(stop)) return undefined;
  const [more, next] = text.indented(stop + 1, INDENTED);
  const q = strip([first, ...text.lines.slice(at + 1, stop)].join(" "));
  const a = strip([text.at(stop).replace(ANSWER, ""), ...more].join(" "));
  return { items: [{ type: "qa", q, a }], next };
};

const LABELED = /^\p{L}[\p{L}\p{M}]{0,11}\s?[:：](?!:)\s*(\S.*)$/u;
const ASKS = /[?؟？]$/;

/** "س:" over "ج:", "Frage:" over "Antwort:": which words they are doesn't matter when the first line asks. */
const labeledQuestion: Rule = (line, at, text) => {
  const q = LABELED.exec(line)?.[1];
  const a = q && ASKS.test(q) ? LABELED.exec(text.at(at + 1))?.[1] : undefined;
  return q && a && !ASKS.test(a) ? { items: [{ type: "qa", q: strip(q), a: strip(a) }], next: at + 2 } : undefined;
};

/** Found from the line's end: a pattern for all of it takes minutes for a line with a thousand blanks. */
const trueOrFalse: Rule = (line, at) => {
  const start = /^(?:t\/f|tf|true\s*or\s*false)\s*[:.)-]/i.exec(line)?.[0];
  if (!start) return undefined;
  const rest = line.slice(start.length).replace(/[)\]]$/, "");
  const word = /(?<![\p{L}\p{N}_])(?:true|false|t|f)$/iu.exec(rest.slice(-6))?.[0];
  if (!word) return undefined;
  const statement = rest
    .slice(0, -word.length)
    .trimEnd()
    .replace(/[([]$/, "")
    .trimEnd()
    .replace(/[=\-–—]$/, "");
  const q = strip(statement);
  return q ? { items: [{ type: "tf", q, answer: /^t/i.test(word) }], next: at + 1 } : undefined;
};

const trueOrFalseFirst: Rule = (line, at) => {
  const [, answer, statement] = /^(true|false)\s*:\s*(.+)$/i.exec(line) ?? [];
  if (!answer) return undefined;
  return { items: [{ type: "tf", q: strip(statement!), answer: /^t/i.test(answer) }], next: at + 1 };
};

const CHOICE = /^(?:\(?[a-h][.)]|[-*]\s*\[([ x])\])\s+(.+)$/i;
const RIGHT = /(?:\*|✓|✔|\(correct\))$/i;

interface Choice {
  readonly text: string;
  readonly isMarked: boolean;
  readonly isBold: boolean;
}

function choice(line: string): Choice | undefined {
  const [, box, words] = CHOICE.exec(line) ?? [];
  if (words === undefined) return undefined;
  const isBold = /^\*\*.*\*\*$/.test(words);
  const marked = isBold
    ? words
    : words
        .replace(RIGHT, "")
        .trimEnd()
        .replace(/^\*(?!\*)\s*/, "");
  return { text: strip(marked), isMarked: marked !== words || /x/i.test(box ?? ""), isBold };
}

function readChoices(question: string, at: number, text: Lines): Read | undefined {
  if (at < text.noChoicesBefore) return undefined;
  const choices: Choice[] = [];
  let next = at + 1;
  for (let each = choice(text.at(next)); each; each = choice(text.at(++next))) choices.push(each);
  if (!choices.length) return undefined;
  const end = next;
  const bold = choices.flatMap(({ isBold }, place) => (isBold ? place : []));
  // One bold choice of several is the right one; where all are, somebody likes bold letters.
  let answer = Math.max(
    choices.findLastIndex(({ isMarked }) => isMarked),
    bold.length === 1 ? bold[0]! : -1,
  );
  const told = /^(?:answer|ans|correct(?: answer)?)\s*[:.)-]\s*(.+)$/i.exec(text.at(next))?.[1];
  if (told) {
    const letter = /^\(?([a-h])(?!\p{L})/iu.exec(told)?.[1];
    const same = choices.findIndex((each) => each.text.toLowerCase() === strip(told).toLowerCase());
    const place = letter ? letter.toLowerCase().charCodeAt(0) - 97 : same;
    if (place >= 0) {
      answer = place;
      next++;
    }
  }
  if (choices.length < 2 || !choices[answer]) {
    // Nor do these choices make one for the line above the second of them, and so on.
    text.noChoicesBefore = end;
    return undefined;
  }
  const why = /^(?:explanation|why|because)\s*[:.-]\s*(.+)$/i.exec(text.at(next))?.[1];
  if (why) next++;
  const q = strip(question.replace(/^\d+[.)]\s*/, ""));
  return {
    items: [{ type: "mcq", q, choices: choices.map((each) => each.text), answer, explain: strip(why ?? "") }],
    next,
  };
}

const multipleChoice: Rule = (line, at, text) => readChoices(line, at, text);

/** One card for each marked place: there its words are hidden, at all others they stand. */
function clozes(line: string, marks: readonly Marked[], isBlank: (mark: Marked) => boolean): Content[] {
  return marks.filter(isBlank).map((blank) => {
    let text = "";
    let from = 0;
    for (const { start, end, inside } of marks) {
      text += line.slice(from, start) + (inside === blank.inside ? `{{${inside}}}` : inside);
      from = end;
    }
    return { type: "cloze", text: strip(text + line.slice(from)), answer: strip(blank.inside) };
  });
}

/** A line with more of them is no sentence that anybody could learn. */
const MOST_BLANKS = 100;

const blanks: Rule = (line, at) => {
  const body = line.replace(/^[-*•]\s+/, "");
  const marks = Array.from(between(body, "{{", "}}"), (mark) => ({ ...mark, inside: withoutNumber(mark.inside) }));
  if (!marks.length || marks.length > MOST_BLANKS) return undefined;
  return { items: clozes(body, marks, () => true), next: at + 1 };
};

const CHAPTER = /^(?:chapter|unit|lesson|week|section|part|module|topic)\s+(?:\d+|[ivx]+)[a-z]?\s*[:.\-–—]\s*(.+)$/i;

const chapter: Rule = (line, at) => {
  const title = CHAPTER.exec(line)?.[1];
  return title === undefined ? undefined : { topic: strip(title), next: at + 1 };
};

/** Phones and word processors make one sign of "->", and a thumb leaves out the blank before "=". */
const SEPARATOR = /::|\t+|\s[-–—=]{1,2}>?\s|[–—]\s|\s?[→⇒]\s?|(?<=\p{L})=\s/gu;
const NO_TERM = /^(?:note|example|e\.g|i\.e|tip|remember|warning|source|date|chapter|page|answer|explanation)$/i;

/** The end of a sentence, or the number of a picture over what it shows. */
const NO_NAME_OF_TERM = /[.!]$|^(?:fig(?:ure|\.)?|table)\s*\d[\d.]*$/i;

interface Split {
  term: string;
  def: string;
  /** Two colons or a tab: nobody writes them by chance. */
  isMeant: boolean;
}

/** The words before the first separator, and those after it. */
function atSeparator(body: string): Split | undefined {
  for (const { 0: sign, index } of body.matchAll(SEPARATOR)) {
    const term = body.slice(0, index).trim();
    const def = body.slice(index + sign.length).trim();
    if (term.length > 90) return undefined;
    // One letter is a word in some languages: "and" is "y" in a vocabulary table, and "water" is "水".
    const isLong = def.length >= 2 || /\P{ASCII}/u.test(def) || (sign[0] === "\t" && /[a-z]/i.test(def));
    if (term && isLong) return { term, def, isMeant: /[:\t]/.test(sign) };
  }
  return undefined;
}

function atColon(body: string): Split | undefined {
  const colon = body.indexOf(":");
  const term = strip(body.slice(0, Math.max(0, colon)).replace(/^\*{1,2}|\*{1,2}\s*$/g, ""));
  const def = body.slice(colon + 1).replace(/^\*{1,2}(?=\s)/, "");
  if (!term || colon > 74 || term.length > 70 || !/^\s/.test(def) || def.trim().length < 3) return undefined;
  return words(term) > 8 || NO_TERM.test(term) ? undefined : { term, def: def.trim(), isMeant: false };
}

const term: Rule = (line, at, text) => {
  const body = line.replace(BULLET, "");
  const sign = atSeparator(body);
  const colon = sign?.isMeant ? undefined : atColon(body);
  // "Digoxin: slows the heart - and strengthens it" is about digoxin.
  const split = colon && !(sign && sign.term.length <= colon.term.length) ? colon : sign;
  const name = strip(split?.term ?? "");
  if (!split || !name || (!split.isMeant && (words(name) > 10 || NO_NAME_OF_TERM.test(name)))) return undefined;
  const [more, next] = text.indented(at + 1, INDENTED_TEXT);
  // A table's further columns say something of their own.
  const def = strip([split.def.replace(/\s*\t\s*/g, " — "), ...more].join(" "));
  // Many tables hold questions, and phrase books do.
  const item: Content = ASKS.test(name) ? { type: "qa", q: name, a: def } : { type: "term", term: name, def };
  return { items: [item], next };
};

const upperFirst = (text: string) => text.replace(/^[a-z]/, (letter) => letter.toUpperCase());

const LINKED = /^\s*[,:\-–—]?\s*(?:(?:is|are|was|were|refers to|means|describes)\b)?\s*/;

const boldTerm: Rule = (line, at) => {
  const [, word, rest] = /^\*\*([^*]{1,60})\*\*(.*)$/.exec(line.replace(BULLET, "")) ?? [];
  const def = rest?.replace(LINKED, "");
  if (!word || !def || def.length < 12) return undefined;
  return { items: [{ type: "term", term: strip(word), def: upperFirst(strip(def)) }], next: at + 1 };
};

const markedWords: Rule = (line, at) => {
  const body = line.replace(BULLET, "");
  const found = [...between(body, "=="), ...between(body, "**")].sort((a, b) => a.start - b.start);
  // Of two that overlap the first counts.
  let end = 0;
  const marks = found.filter((mark) => {
    const isFree = mark.start >= end;
    if (isFree) end = mark.end;
    return isFree;
  });
  const isShort = ({ inside }: Marked) => words(inside) <= 6;
  if (!marks.some(isShort) || marks.length > MOST_BLANKS || words(strip(body)) < 6) return undefined;
  return { items: clozes(body, marks, isShort), next: at + 1 };
};

const NAMED =
  /^(?:(?:an?|the) )?([A-Z][\w'’\- ]{1,48}?)\s+(?:is defined as|refers to|is known as|is called|means|is the process of|is the process by which|is an?|are)\s+(.{12,})$/;
const NO_NAME = /^(?:it|this|that|there|these|those|he|she|they|we|you|i|which|what|one|each)$/i;
const YEAR = /\b(?:1\d{3}|20\d\d)\b/;

/** A point ends one only where a blank follows: "5.5 liters" stays whole. */
function sentences(text: string): string[] {
  const found: string[] = [];
  let from = 0;
  for (const { 0: marks, index } of text.matchAll(/[.!?]+/g)) {
    const end = index + marks.length;
    if (end < text.length && !/\s/.test(text[end]!)) continue;
    found.push(text.slice(from, end).trim());
    from = end;
  }
  return [...found, text.slice(from).trim()];
}

const prose: Rule = (line, at) => ({
  items: sentences(strip(line.replace(BULLET, ""))).flatMap((sentence): (Content & { auto: true })[] => {
    const count = words(sentence);
    if (count < 4) return [];
    const [, name, rest] = NAMED.exec(sentence) ?? [];
    if (name && words(name) <= 5 && !NO_NAME.test(name.trim()))
      return [{ type: "term", term: name.trim(), def: upperFirst(rest!.trim()), auto: true }];
    const year = YEAR.exec(sentence);
    if (!year || count < 6 || count > 40) return [];
    const text = `${sentence.slice(0, year.index)}{{${year[0]}}}${sentence.slice(year.index + 4)}`;
    return [{ type: "cloze", text, answer: year[0], auto: true }];
  }),
  next: at + 1,
});

/** The first one that fits a line has it. */
const RULES: readonly Rule[] = [
  heading,
  question,
  trueOrFalse,
  trueOrFalseFirst,
  multipleChoice,
  blanks,
  chapter,
  labeledQuestion,
  term,
  boldTerm,
  markedWords,
  prose,
];
