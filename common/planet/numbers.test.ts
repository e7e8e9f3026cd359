import { expect, test } from "vitest";
import { numbersFrom } from "./numbers.ts";

test("the numbers are exact to the last bit", () => {
  const next = numbersFrom(1_234_567);
  const drawn = [next(), next(), next()].map((number) => number * 0x7fffffff);
  expect(drawn).toEqual([2_026_678_708, 1_074_874_845, 1_238_104_402]);
});
