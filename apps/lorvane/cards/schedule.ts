import { addDays, ds, pd } from "#common/days/days.ts";
import type { StudyItem } from "../study/item.ts";

/** Days until a card comes again, by its box. */
const INTERVALS = [0, 1, 2, 4, 8, 16, 35, 75];
const TOP_BOX = INTERVALS.length - 1;
const LABELS = ["new", "learning", "learning", "familiar", "familiar", "strong", "mastered", "mastered"];

export type Grade = 0 | 1 | 2 | 3;
export const GRADES = ["Again", "Hard", "Good", "Easy"] as const;
/** How far each of them lifts a card. */
const STEPS = [0, 0, 1, 2];

const AGAIN_MS = 5 * 60_000;
const EARLY_MS = 60_000;
const DAY_MS = 86_400_000;

/** The card as it stands after somebody has said how well they knew it. */
export function reviewed(before: StudyItem, grade: Grade, now = Date.now()): StudyItem {
  const item = before.seen ? before : { ...before, first: now };
  const seen = item.seen + 1;
  if (grade === 0) return { ...item, seen, wrong: item.wrong + 1, box: 0, due: now + AGAIN_MS, last: now };
  const box = Math.min(TOP_BOX, item.box + STEPS[grade]!);
  const days = Math.max(1, INTERVALS[box]! * (grade === 1 ? 0.6 : 1));
  return { ...item, seen, correct: item.correct + 1, box, due: inDays(days, now), last: now };
}

/** Counted in days of the calendar: tomorrow begins at midnight, also when the clocks change. */
function inDays(days: number, now: number): number {
  const whole = Math.floor(days);
  return pd(addDays(ds(new Date(now)), whole)).getTime() + Math.round((days - whole) * DAY_MS);
}

export const isDue = ({ due, suspended }: StudyItem, now = Date.now()): boolean =>
  !suspended && (due === undefined || due <= now + EARLY_MS);

/** Seen before, and due again. What nobody has seen yet is new, not due. */
export const comesBack = (item: StudyItem, now = Date.now()): boolean => item.seen > 0 && isDue(item, now);

/** How many new cards are left for today, of all guides together: a day with many of them would never end. */
export function newToday(items: readonly StudyItem[], newPerDay: number, now = Date.now()): number {
  const midnight = inDays(0, now);
  return Math.max(0, newPerDay - items.filter(({ first = 0 }) => first >= midnight).length);
}

/** How well it is known, from 0 to 1. */
export const mastery = ({ box }: StudyItem): number => Math.min(1, box / 5);

export const boxLabel = (box: number): string => LABELS[box] ?? LABELS[0]!;
