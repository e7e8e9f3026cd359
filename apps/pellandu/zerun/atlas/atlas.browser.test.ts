import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { AtlasMap, AtlasMeasure } from "../vocabulary/records.ts";

type Ask = { cmd: string; args: Record<string, unknown>; answer: (result: unknown) => void };
const asked: Ask[] = [];
vi.mock("../door/call.ts", () => ({
  call: (cmd: string, args: Record<string, unknown>) =>
    new Promise((answer) => {
      if (cmd === "earth.measures") answer(MEASURES);
      else asked.push({ cmd, args, answer });
    }),
}));

const measure = (key: string, first: number, last: number, isStatic = false): AtlasMeasure => ({
  key,
  label: key,
  unit: "",
  source: "",
  better: 1,
  static: isStatic,
  first,
  last,
});
const MEASURES = [measure("life", 1960, 2016), measure("gdp_pc", 1950, 2017), measure("urban", 2015, 2015, true)];
const mapOf = ({ key, year }: Record<string, unknown>) =>
  ({ meta: MEASURES.find((each) => each.key === key), year, values: {} }) as unknown as AtlasMap;
const answerWith = (ask: Ask) => ask.answer(mapOf(ask.args));

const atlas = await import("./atlas.ts");
const shown = () => atlas.viewOf(atlas.useAtlas.getState(), "history")?.map.year;
const settled = () => new Promise((done) => setTimeout(done));

beforeEach(() => void asked.splice(0));
afterEach(() => vi.useRealTimers());

test("years are held to the measure's own, and the chosen ones stay for the next measure", async () => {
  void atlas.load("history");
  await expect.poll(() => asked.length).toBe(1);
  expect(asked[0]!.args).toEqual({ earth: "history", key: "life", year: 2016 });
  atlas.choose("history", { lens: "gdp_pc", mode: "change" });
  await expect.poll(() => asked.length).toBe(2);
  expect(asked[1]!.args).toMatchObject({ key: "gdp_pc", year: 2017 });
  answerWith(asked[1]!);
  await expect.poll(() => asked.length).toBe(3);
  expect(asked[2]).toMatchObject({ cmd: "earth.change", args: { start: 1950, end: 2017 } });
  atlas.choose("history", { lens: "urban" });
  await expect.poll(() => asked.length).toBe(4);
  expect(asked[3]!.args).toMatchObject({ key: "urban", year: null });
  atlas.choose("history", { lens: "life", mode: "level" });
  await settled();
});

test("an older map never takes the place of a newer one, and one that is overtaken still shows on the way", async () => {
  for (const year of [1970, 1980, 1990]) {
    atlas.choose("history", { year });
    await settled();
  }
  await expect.poll(() => asked.length).toBe(3);
  answerWith(asked[0]!);
  await settled();
  expect(shown()).toBe(1970);
  answerWith(asked[2]!);
  await settled();
  answerWith(asked[1]!);
  await settled();
  expect(shown()).toBe(1990);
});

test("the years go by from the first to the last, and end by themselves", async () => {
  vi.useFakeTimers();
  atlas.play("history");
  const years = new Set<number>();
  const stop = atlas.useAtlas.subscribe(({ year }) => years.add(year.history!));
  await vi.advanceTimersByTimeAsync(650 * 40);
  stop();
  expect([...years].slice(0, 3)).toEqual([1960, 1962, 1964]);
  expect([...years].at(-1)).toBe(2016);
  expect(atlas.useAtlas.getState().isPlaying).toBe(false);
});
