import { expect, test } from "vitest";
import { parse } from "./parse.ts";
import { itemBack, itemFront } from "./sides.ts";
import { TEMPLATE } from "./template.ts";

/** Each card in one line: its type, front and back. */
const cards = (text: string) => parse(text).map((item) => `${item.type}: ${itemFront(item)} = ${itemBack(item)}`);

test("the example text gives a card for each of its examples, under its topic", () => {
  const items = parse(TEMPLATE);
  expect(items.map((item) => [item.topic, item.type, itemBack(item).slice(0, 12)])).toEqual([
    ["Terms", "term", "how plants t"],
    ["Terms", "term", "organelles t"],
    ["Terms", "term", "the movement"],
    ["Questions and answers", "qa", "The nucleus"],
    ["Multiple choice", "mcq", "Ribosome"],
    ["Multiple choice", "mcq", "A plasma mem"],
    ["True or false", "tf", "False"],
    ["True or false", "tf", "True"],
    ["Fill in the blank", "cloze", "Calvin cycle"],
    ["Fill in the blank", "cloze", "mitosis"],
    ["Plain notes work too", "term", "The movement"],
    ["Plain notes work too", "cloze", "1839"],
  ]);
  expect(items.map(({ auto }) => Boolean(auto)).lastIndexOf(false)).toBe(10);
});

test.each<[string, string, string[]]>([
  ["a question without an answer", "Q: What is the capital?\n\nmore", ["term: Q = What is the capital?"]],
  ["a question over several lines", "Q: Who\nwas she?\nA: Ada\n  Lovelace\nx", ["qa: Who was she? = Ada Lovelace"]],
  ["Q over choices, one marked", "Q: Capital?\na) Rome\nb) Paris *", ["mcq: Capital? = Paris"]],
  ["Q over choices, none marked", "Q: Capital?\na) Rome", ["qa: Capital? = Rome"]],
  ["the answer's letter holds over a mark", "Pick\n- [X] alpha\n- [ ] beta\nAnswer: b", ["mcq: Pick = beta"]],
  ["an answer in words", "Pick\na) Paris\nb) Berlin\nc) Bern\nAnswer: Bern", ["mcq: Pick = Bern"]],
  ["the one bold choice", "Pick\na) one\nb) **two**\nc) three", ["mcq: Pick = two"]],
  [
    "numbered blanks",
    "The {{c1::heart}} pumps {{c2::blood}} around.",
    ["cloze: The _____ pumps blood around. = heart", "cloze: The heart pumps _____ around. = blood"],
  ],
  [
    "an indented line goes on",
    "Gene :: a unit of heredity\n  that is passed on\n  - not this",
    ["term: Gene = a unit of heredity that is passed on"],
  ],
  [
    "arrows and tabs",
    "Osmosis -> movement of water\nEnzyme\tprotein catalyst",
    ["term: Osmosis = movement of water", "term: Enzyme = protein catalyst"],
  ],
  ["a note is no term, nor is a pronoun", "Note: remember this one\nIt is a long established fact.", []],
  [
    "a term that asks takes no other's answer",
    "ATP :: energy of what?\nGene :: a unit",
    ["term: ATP = energy of what?", "term: Gene = a unit"],
  ],
  ["a picture's number is no term", "Figure 12.3 – Structure of the nephron\nTable 4: Normal values", []],
  ["a definition needs two letters", "Osmosis :: x", []],
  [
    "a year in a sentence",
    "The French Revolution began in 1789 and changed Europe.",
    ["cloze: The French Revolution began in _____ and changed Europe. = 1789"],
  ],
  [
    "a figure keeps its whole part",
    "In 1898 a heart was found to move 5.5 liters of blood each minute.",
    ["cloze: In _____ a heart was found to move 5.5 liters of blood each minute. = 1898"],
  ],
  [
    "the first of two",
    "Osmosis :: water moves in\nosmosis :: another\nQ: Osmosis\nA: yes",
    ["term: Osmosis = water moves in", "qa: Osmosis = yes"],
  ],
  [
    "true or false, all ways",
    "T/F: cells divide (false)\nTF - salt dissolves = true\nTrue or false: ice floats [t]",
    ["tf: cells divide = False", "tf: salt dissolves = True", "tf: ice floats = True"],
  ],
  ["a statement that ends in a word with t", "T/F: there is a limit", ["term: T/F = there is a limit"]],
  [
    "a language lesson",
    "**le chien**: the dog\nmañana – tomorrow",
    ["term: le chien = the dog", "term: mañana = tomorrow"],
  ],
  [
    "questions under labels of any language",
    "س: ما وظيفة الرايبوسوم؟\nج: بناء البروتين\nFrage: Was ist ATP?\nAntwort: Energie",
    ["qa: ما وظيفة الرايبوسوم؟ = بناء البروتين", "qa: Was ist ATP? = Energie"],
  ],
  [
    "slides: the same word under two topics, and dashes inside a definition",
    "# Heart\nNormal: 4–8 L/min\nDigoxin: slows the heart - strengthens it\n# Potassium\nNormal: 3.5–5.0 mEq/L\nToo low → flat T waves",
    [
      "term: Normal = 4–8 L/min",
      "term: Digoxin = slows the heart - strengthens it",
      "term: Normal (Potassium) = 3.5–5.0 mEq/L",
      "term: Too low = flat T waves",
    ],
  ],
  [
    "a phrase book typed on a phone",
    "¿Qué hora es? - Wie spät ist es?\nribosome= makes protein",
    ["qa: ¿Qué hora es? = Wie spät ist es?", "term: ribosome = makes protein"],
  ],
])("%s", (_what, text, expected) => expect(cards(text)).toEqual(expected));

test("a chapter's title is the topic", () => {
  expect(parse("Unit IV - Genetics\nGene :: a unit of heredity")[0]!.topic).toBe("Genetics");
});

/** Each of these took seconds or minutes where a pattern looked for its end. */
test.each([
  ["blanks after a prefix", `T/F: ${" ".repeat(20_000)}x`],
  ["opening marks", "{{".repeat(20_000)],
  ["stars", `a ${"**".repeat(9_999)}`],
  ["blanks before a colon", `a${" ".repeat(20_000)}b: c`],
  ["points without blanks", "a.b".repeat(20_000)],
  ["questions without answers", "Q: a\n".repeat(20_000)],
  ["boxes to tick", "- [ ] buy milk\n".repeat(20_000)],
])("a text of 20,000 %s is read as fast as any", (_what, text) => {
  const time = (work: () => void) => {
    const start = performance.now();
    work();
    return performance.now() - start;
  };
  const plain = "Osmosis is the movement of water through a thin membrane.\n".repeat(4000);
  const usual = Math.max(...[1, 2, 3].map(() => time(() => parse(plain))));
  expect(Math.min(...[1, 2].map(() => time(() => parse(text))))).toBeLessThan(20 * usual);
});
