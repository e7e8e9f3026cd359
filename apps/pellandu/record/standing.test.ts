import { expect, test } from "vitest";
import { nextRung, questOf } from "./standing.ts";

const courses = (n: number) => Array.from({ length: n }, (_, at) => `C-${at}`);

test.each([
  [0, 0, "Navigator", 0, false],
  [2, 5, "Warrior", 83, false],
  [1, 6, "Cartographer", 100, true],
  [4, 9, "Pellandu", 90, false],
])("rank %i with %i courses stands before %s, at %i %%", (rank, sealed, name, percent, isMet) => {
  expect(nextRung({ rank, courses: courses(sealed) })).toMatchObject({ name, percent, isMet });
});

test("on the summit nothing is asked, and the quest is the first that is undone", () => {
  expect(nextRung({ rank: 5, courses: courses(10) })).toBeUndefined();
  const seal = { label: "", note: "", at: "" };
  expect(
    [
      questOf({ courses: [], achievements: [seal] }),
      questOf({ courses: courses(1), achievements: [] }),
      questOf({ courses: courses(1), achievements: [seal] }),
    ].map(({ kind }) => kind),
  ).toEqual(["Quest · study", "Quest · memory", "Quest · voice"]);
});
