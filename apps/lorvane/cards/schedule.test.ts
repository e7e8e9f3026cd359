import { afterEach, expect, test, vi } from "vitest";
import type { StudyItem } from "../study/item.ts";
import { type Grade, isDue, mastery, newToday, reviewed } from "./schedule.ts";

const card = (own: Partial<StudyItem> = {}) =>
  ({ id: "a", type: "term", term: "a", def: "b", box: 0, seen: 0, correct: 0, wrong: 0, ...own }) as StudyItem;
const at = (text: string) => new Date(text).getTime();

afterEach(() => vi.unstubAllEnvs());

test.each<[box: number, grade: Grade, to: number, due: string]>([
  [0, 2, 1, "2026-03-11T00:00"],
  [0, 3, 2, "2026-03-12T00:00"],
  [0, 1, 0, "2026-03-11T00:00"],
  [4, 0, 0, "2026-03-10T21:35"],
  [6, 3, 7, "2026-05-24T00:00"],
  [7, 2, 7, "2026-05-24T00:00"],
  [2, 1, 2, "2026-03-11T04:48"],
  [4, 1, 4, "2026-03-14T19:12"],
])("from box %i, graded %i: box %i, due %s", (box, grade, to, due) => {
  const after = reviewed(card({ box }), grade, at("2026-03-10T21:30"));
  expect([after.box, after.due]).toEqual([to, at(due)]);
  expect([after.seen, after.correct + after.wrong]).toEqual([1, 1]);
});

test("what is due tomorrow is due at midnight when the clocks change that night", () => {
  vi.stubEnv("TZ", "Europe/Berlin");
  // 25 hours: counted in milliseconds it would come at 23:00 of the same day.
  const late = reviewed(card(), 2, at("2026-10-25T21:00"));
  expect(new Date(late.due!).toString()).toContain("Oct 26 2026 00:00:00");
});

test("new is due, a missed card a little early, a card laid aside never", () => {
  const now = Date.now();
  expect(isDue(card())).toBe(true);
  expect([59_000, 90_000].map((ms) => isDue(card({ due: now + ms }), now))).toEqual([true, false]);
  expect(isDue(card({ suspended: true }))).toBe(false);
  expect([3, 7].map((box) => mastery(card({ box })))).toEqual([0.6, 1]);
});

test("new cards are counted for the day, whatever deck they were in", () => {
  const now = at("2026-03-10T21:30");
  const [yesterday, today] = [at("2026-03-09T23:59"), at("2026-03-10T00:01")];
  const again = reviewed(reviewed(card(), 0, yesterday), 2, today);
  const cards = [again, reviewed(card(), 2, today), reviewed(reviewed(card(), 0, today), 3, now), card()];
  expect([newToday(cards, 5, now), newToday(cards, 1, now), newToday(cards, 5, at("2026-03-11T00:00"))]).toEqual([
    3, 0, 5,
  ]);
});
