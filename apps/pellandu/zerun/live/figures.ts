import * as v from "valibot";
import { readDelimited } from "#common/delimited/read.ts";
import type { AtlasMeasure } from "../vocabulary/records.ts";
import type { Feed } from "./feed.ts";

/** A measure with its values: for each country its years, and the value of each. */
export interface LongMeasure extends AtlasMeasure {
  values: Readonly<Record<string, readonly (readonly [year: number, value: number])[]>>;
}

/** What reaches further back than the figures in the package, or isn't among them. */
const CHARTS: readonly (Pick<LongMeasure, "key" | "label" | "unit" | "better"> & { chart: string })[] = [
  { key: "life", label: "Life expectancy", unit: "years", better: 1, chart: "life-expectancy" },
  {
    key: "gdp_long",
    label: "GDP per person since 1800",
    unit: "2011 international $",
    better: 1,
    chart: "gdp-per-capita-maddison-project-database",
  },
  { key: "democracy", label: "Democracy", unit: "0 to 1", better: 1, chart: "electoral-democracy-index" },
];

/** The atlas begins here. */
const FIRST = 1800;

export function readChart(text: string): LongMeasure["values"] {
  const [head = [], ...rows] = readDelimited(text, ",");
  const names = head.map((name) => name.toLowerCase());
  const code = names.indexOf("code");
  const year = names.indexOf("year");
  const value = names.findIndex((name, at) => at > Math.max(code, year) && name !== "");
  if (code < 0 || year < 0 || value < 0) throw new Error("its table has other columns than before");
  const values: Record<string, [number, number][]> = {};
  for (const row of rows) {
    const iso = OWN_CODES[row[code] ?? ""] ?? row[code] ?? "";
    const [when, what] = [Number(row[year]), Number(row[value])];
    // Continents and the world have no code of three letters.
    if (!/^[A-Z]{3}$/.test(iso) || !row[value] || !Number.isFinite(what) || !(when >= FIRST)) continue;
    values[iso] ??= [];
    values[iso].push([when, what]);
  }
  for (const years of Object.values(values)) years.sort(([a], [b]) => a - b);
  if (Object.keys(values).length === 0) throw new Error("its table holds no country");
  return values;
}
const OWN_CODES: Readonly<Record<string, string>> = { OWID_KOS: "XKX" };

const Citation = v.object({ chart: v.object({ citation: v.pipe(v.string(), v.minLength(1)) }) });

export const longFigures: Feed<readonly LongMeasure[]> = {
  label: "Figures since 1800",
  source: "Our World in Data",
  every: 30 * 24 * 60,
  parts: CHARTS.map(({ chart, ...measure }) => async ({ before = [], json, text }) => {
    const address = `https://ourworldindata.org/grapher/${chart}`;
    const values = readChart(await text(`${address}.csv?csvType=full&useColumnShortNames=true`));
    // Who counted them stands beside them.
    const { citation } = v.parse(Citation, await json(`${address}.metadata.json`)).chart;
    const years = Object.values(values).flatMap((rows) => [rows[0]![0], rows.at(-1)![0]]);
    const read: LongMeasure = {
      ...measure,
      source: `${citation}, by way of Our World in Data`,
      static: false,
      first: Math.min(...years),
      last: Math.max(...years),
      values,
    };
    return [...before.filter(({ key }) => key !== measure.key), read];
  }),
};
