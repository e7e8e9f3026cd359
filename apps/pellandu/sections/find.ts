import { ORDER } from "#content/stories/sections.ts";
import { plain } from "./plain.ts";
import type { Entry } from "./shelf.ts";
import { isIn, type View } from "./view.ts";

/** Of one section: the edition, then what its reader has written, then what the desk has published. */
const placeOf = ({ from }: Entry) => ["edition", "own", "desk"].indexOf(from);

/** The whole paper. Sorted when something comes, not at each key. */
export const inOrder = (entries: readonly Entry[]): readonly Entry[] =>
  entries.toSorted((a, b) => ORDER.indexOf(a.section) - ORDER.indexOf(b.section) || placeOf(a) - placeOf(b));

/** What a reader has chosen, of the paper in its order. `textOf` answers what can be searched. */
export function chosen(view: View, paper: readonly Entry[], textOf: (entry: Entry) => string): readonly Entry[] {
  const there = paper.filter((entry) => isIn(view, entry));
  const wanted = plain(view.q.trim());
  if (!wanted) return there;
  const found = there.filter((entry) => textOf(entry).includes(wanted));
  if (found.length) return found;
  // Remembered words rarely stand side by side.
  const words = wanted.split(/\s+/);
  return there.filter((entry) => words.every((word) => textOf(entry).includes(word)));
}
