import type { Forecast } from "../vocabulary/records.ts";

const AHEAD = 5;
const BEHIND = 10;
/** Of ten of its own earlier projections, nine were off by less. */
const SURE = 0.9;

type Years = readonly (readonly [year: number, value: number])[];

/** Goes on from the last year as fast as it went over the ten before; amounts by their rate. */
function goOn(values: readonly number[], last: number, steps: number): number {
  return values[last]! + ((values[last]! - values[last - BEHIND]!) / BEHIND) * steps;
}

/**
 * Where a country's line leads, as far as its own past tells: every earlier year is projected in the same way, and what
 * came then says how much the projection is worth. Nothing when the line is short or ends so long ago that its projection
 * would end in the past.
 */
export function forecastOf(series: Years, grows: boolean, thisYear: number): Forecast | undefined {
  const from = series.at(-1)?.[0] ?? 0;
  const isWhole = series.length >= BEHIND + AHEAD + 5 && from - series[0]![0] === series.length - 1;
  if (!isWhole || from + AHEAD <= thisYear || (grows && series.some(([, value]) => value <= 0))) return undefined;
  const values = series.map(([, value]) => (grows ? Math.log(value) : value));
  const back = (value: number) => (grows ? Math.exp(value) : value);
  const errorsAt = (steps: number) =>
    values.slice(BEHIND, values.length - steps).map((_, at) => {
      const origin = at + BEHIND;
      const came = values[origin + steps]!;
      return [Math.abs(goOn(values, origin, steps) - came), Math.abs(values[origin]! - came)] as const;
    });
  const mean = (all: readonly number[]) => all.reduce((sum, each) => sum + each, 0) / all.length;
  const errors = errorsAt(AHEAD);
  const still = mean(errors.map(([, unchanged]) => unchanged));
  const rows = Array.from({ length: AHEAD }, (_, at) => {
    const steps = at + 1;
    const value = goOn(values, values.length - 1, steps);
    const off = errorsAt(steps)
      .map(([error]) => error)
      .sort((a, b) => a - b);
    const wide = off[Math.min(off.length - 1, Math.ceil(off.length * SURE) - 1)]!;
    return { year: from + steps, value: back(value), lo: back(value - wide), hi: back(value + wide) };
  });
  return {
    from,
    method: `They go on as it went over the last ${BEHIND} known years. The range would have held nine in ten of their own earlier ones.`,
    rows,
    ...(still > 0 && { skill: { skill: 1 - mean(errors.map(([error]) => error)) / still } }),
  };
}
