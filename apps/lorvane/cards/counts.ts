import { useMemo } from "react";
import type { StudyItem } from "../study/item.ts";
import { comesBack } from "./schedule.ts";

/** From this box on a card counts as mastered, and the catalog shows no higher one. */
export const MASTERED = 5;

interface Counts {
  due: number;
  /** Seen by nobody yet. */
  fresh: number;
  /** How many lie in each box; in the first one only those that were seen. */
  boxes: readonly number[];
}

/** Counted in one go: there may be 20,000, and after each review they are counted again. */
function count(items: readonly StudyItem[], now: number): Counts {
  const boxes = Array<number>(MASTERED + 1).fill(0);
  let due = 0;
  let fresh = 0;
  for (const item of items) {
    if (comesBack(item, now)) due++;
    if (!item.seen) fresh++;
    if (item.seen || item.box) boxes[Math.min(item.box, MASTERED)]!++;
  }
  return { due, fresh, boxes };
}

export const useCounts = (items: readonly StudyItem[], now: number): Counts =>
  useMemo(() => count(items, now), [items, now]);
