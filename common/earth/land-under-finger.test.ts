import { expect, test } from "vitest";
import { landMeantAt } from "./land-under-finger.ts";

const pins = (...places: readonly (readonly [x: number, reach: number])[]) =>
  places.map(([x, reach]) => ({ thing: `pin ${x}`, x, y: 0, reach }));

test("a small land that is hit opens at once; beside one, the list names it before the land around it", () => {
  const cases: readonly (readonly [pins: ReturnType<typeof pins>, ground: string | undefined, meant: string[]])[] = [
    [[], undefined, []],
    [[], "France", ["France"]],
    [pins([13, 1]), "France", ["France"]],
    [pins([11, 1]), "France", ["pin 11", "France"]],
    [pins([3, 1]), "France", ["pin 3"]],
    // The finger lies on its ground, however far from its middle.
    [pins([9, 9.5]), "pin 9", ["pin 9"]],
    [pins([2, 1], [9, 1]), undefined, ["pin 2", "pin 9"]],
    [pins([2, 1], [-10, 1]), undefined, ["pin 2"]],
    [pins([8, 8], [-7, 8]), "pin 8", ["pin -7", "pin 8"]],
  ];
  for (const [around, ground, meant] of cases) expect(landMeantAt(around, ground, 0, 0)).toEqual(meant);
});
