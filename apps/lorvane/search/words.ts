import { itemFront } from "../format/sides.ts";
import type { StudyItem } from "../study/item.ts";

const ACCENTED = /[\u00c0-\u024f\u0386-\u0390\u03aa-\u03b0\u03ca-\u03ce\u1e00-\u1eff]/g;
const bases = new Map<string, string>();

function baseOf(letter: string): string {
  let base = bases.get(letter);
  if (base === undefined) {
    base = letter.normalize("NFD")[0]!;
    bases.set(letter, base);
  }
  return base;
}

/** A text as it is looked for, letter by letter in the same places: "Élève" is "eleve". */
export function folded(text: string): string {
  const lower = text.toLowerCase();
  // A few capitals become two letters, and every place after them would be another.
  const even = lower.length === text.length ? lower : text.replace(/[A-Z]/g, (capital) => capital.toLowerCase());
  return even.replace(ACCENTED, baseOf);
}

const ofItems = new WeakMap<StudyItem, string>();

/** Everything that a card says. A changed card is another record, and is folded anew. */
export function itemWords(item: StudyItem): string {
  let words = ofItems.get(item);
  if (words === undefined) {
    const own = item as Partial<Record<"term" | "def" | "q" | "a" | "text" | "explain", string>>;
    const choices = item.type === "mcq" ? item.choices : [];
    words = folded(
      [itemFront(item), own.def, own.a, own.text, ...choices, own.explain, item.topic].filter(Boolean).join("\n"),
    );
    ofItems.set(item, words);
  }
  return words;
}
