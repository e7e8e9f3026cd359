import { keyOf } from "../format/parse.ts";
import { itemBack } from "../format/sides.ts";
import type { FoundItem, StudyItem } from "../study/item.ts";

/** What a new reading of a guide's text means for its cards. */
interface Matched {
  /** As they stand now; a card that the text leaves as it was is the same record. */
  kept: StudyItem[];
  added: FoundItem[];
}

/** Of "True" or "False" nobody knows a card again. */
const backKey = (item: FoundItem) => (item.type === "tf" ? "" : `${item.type}|${itemBack(item).toLowerCase()}`);

/**
 * Finds the cards of a text again after it was changed: by their fronts, then by their backs. What somebody wrote,
 * corrected or practiced stays, whatever the text says now; what they threw away doesn't come back.
 */
export function matchItems(
  items: readonly StudyItem[],
  found: readonly FoundItem[],
  weeded: ReadonlySet<string>,
): Matched {
  const byFront = new Map<string, StudyItem>();
  for (const item of items) {
    byFront.set(keyOf(item), item);
    if (item.origin) byFront.set(item.origin, item);
  }
  const again = new Map<StudyItem, FoundItem>();
  const left: FoundItem[] = [];
  for (const one of found) {
    const item = byFront.get(keyOf(one));
    if (item && !again.has(item)) again.set(item, one);
    else if (!item) left.push(one);
  }
  const byBack = new Map<string, StudyItem[]>();
  for (const item of items)
    if (!again.has(item) && backKey(item)) byBack.set(backKey(item), [...(byBack.get(backKey(item)) ?? []), item]);
  const added = left.filter((one) => {
    const item = byBack.get(backKey(one))?.shift();
    if (item) again.set(item, one);
    return !item && !weeded.has(keyOf(one));
  });
  const kept = items.flatMap((item) => {
    const one = again.get(item);
    if (item.manual || (!one && item.seen)) return item;
    return one ? renewed(item, one) : [];
  });
  return { kept, added };
}

/** With the text's words, and its own history. */
function renewed(item: StudyItem, found: FoundItem): StudyItem {
  const { auto: _, ...rest } = item;
  const next = { ...rest, ...found } as StudyItem;
  return JSON.stringify(Object.entries(next).sort()) === JSON.stringify(Object.entries(item).sort()) ? item : next;
}
