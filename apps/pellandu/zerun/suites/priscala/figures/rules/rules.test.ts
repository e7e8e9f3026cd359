import { expect, test } from "vitest";
import { ENTRIES } from "#content/book/book.ts";
import { grow, weatherOf } from "./field.ts";
import { heat, heatOf } from "./fire.ts";
import { digitsOf, highest, numberAt, shareOf } from "./places.ts";
import { lacking, MOST, SETTLERS, settle, sizeOf } from "./town.ts";
import { leave, load, setOut, type Trader, travel } from "./trade.ts";
import { latest, yearText } from "./years.ts";

/** A model after so many seconds, in frames of a phone. */
function after<State>(seconds: number, state: State, step: (state: State, seconds: number) => State): State {
  for (let frame = 0; frame < seconds * 60; frame++) state = step(state, 1 / 60);
  return state;
}

test.each([
  [0, "drought", 0.25],
  [0.15, "drought", 0.25],
  [0.16, "good", 1],
  [0.89, "good", 1],
  [0.9, "flood", 0.55],
  [1, "flood", 0.55],
])("a field with rain %f: %s, and it grows to %f", (rain, weather, height) => {
  expect(weatherOf(rain)).toBe(weather);
  expect(after(40, 0, (growth, seconds) => grow(growth, rain, seconds))).toBeCloseTo(height, 2);
});

test("seedlings are ripe in ten seconds", () => {
  const growth = (seconds: number) => after(seconds, 0, (now, dt) => grow(now, 0.5, dt));
  expect([3.5, 3.9, 9, 9.5].map((seconds) => growth(seconds) > (seconds < 5 ? 0.6 : 0.9))).toEqual([
    false,
    true,
    false,
    true,
  ]);
});

test.each([
  ["copper", 1085],
  ["iron", 1150],
])("%s needs both air and charcoal, and cools again", (metal, smeltPoint) => {
  const { demo } = ENTRIES.find(({ demo }) => demo.id === "furnace" && demo.cfg.metal === metal)!;
  expect(demo.cfg).toMatchObject({ smeltPoint });
  expect(heatOf(0.4, 0.7)).toBeCloseTo(440);
  for (const [air, charcoal, melts] of [
    [0.4, 0.7, false],
    [1, 0.7, false],
    [0.7, 1, false],
    [0.9, 0.9, true],
  ] as const)
    expect(after(30, 20, (now, dt) => heat(now, air, charcoal, dt)) > smeltPoint).toBe(melts);
  expect(after(30, 1500, (now, dt) => heat(now, 0.4, 0.7, dt))).toBeLessThan(smeltPoint);
});

test.each([
  [0.6, 0.6, MOST, undefined, "metropolis"],
  [0.36, 0.36, 3553, undefined, "great town"],
  [0.3, 1, 2486, "granaries", "village"],
  [1, 0.2, 1692, "wells", "village"],
  [0, 0, 80, "granaries", "village"],
] as const)("a town with granaries %f and wells %f settles at %f", (granaries, wells, people, lacks, size) => {
  const supplies = { granaries, wells };
  for (const before of [SETTLERS, MOST]) {
    const now = after(600, before, (now, dt) => settle(now, supplies, dt));
    expect(Math.abs(now - people) / people).toBeLessThan(0.01);
    expect(sizeOf(now)).toBe(size);
  }
  expect(lacking(supplies)).toBe(lacks);
});

const silk = { name: "Silk", buy: 35, sell: 78, risk: 0.2 };
const sail = (trader: Trader, luck: number) => {
  let now: ReturnType<typeof travel> = leave(trader);
  while (now.way) now = travel(now, 1 / 60, () => luck);
  return now;
};

test("a trader buys what the gold allows, and sells it or loses it", () => {
  const start = setOut(100);
  expect(leave(start)).toBe(start);
  const loaded = load(start, silk);
  expect(loaded).toMatchObject({ gold: 65, cargo: silk });
  expect(load(loaded, silk)).toBe(loaded);
  expect(load(setOut(34), silk)).toEqual(setOut(34));
  expect(sail(loaded, 0.2)).toEqual({ gold: 143, way: 0, sales: 1, earned: 43, sold: silk });
  expect(sail(loaded, 0.19)).toEqual({ gold: 65, way: 0, sales: 0, earned: 0, lost: silk });
  // Halfway, and back to the home port.
  const halfway = after(2, leave(loaded), (now, dt) => travel(now, dt, () => 1));
  expect(halfway.way).toBeCloseTo(0.5);
  expect(leave(halfway).way).toBeLessThan(0.001);
});

test.each([
  [1, 10, [0, 0, 0, 1]],
  [9999, 10, [9, 9, 9, 9]],
  [19, 20, [0, 0, 0, 19]],
  [20, 20, [0, 0, 1, 0]],
  [159_999, 20, [19, 19, 19, 19]],
])("%i in base %i", (value, base, digits) => {
  expect(digitsOf(value, base)).toEqual(digits);
  expect(numberAt(shareOf(value, base), base)).toBe(value);
});

test.each([10, 20])("the slider of base %i writes small numbers as well as the highest", (base) => {
  const numbers = Array.from({ length: 201 }, (_, step) => numberAt(step / 200, base));
  expect(numbers.slice(0, 50)).toEqual(expect.arrayContaining([1, 2, 3, 4, 5, 6, 7]));
  expect(numbers.at(-1)).toBe(highest(base));
});

test("years are written as people write them, and only what has happened is told", () => {
  expect([-1400, -1.2, -0.4, 0, 0.6, 380].map(yearText)).toEqual([
    "1400 BCE",
    "1 BCE",
    "1 CE",
    "1 CE",
    "1 CE",
    "380 CE",
  ]);
  const events = [{ year: -728 }, { year: -25 }, { year: 350 }];
  expect([-760, -728, 0, 400].map((year) => latest(events, year)?.year)).toEqual([undefined, -728, -25, 350]);
});
