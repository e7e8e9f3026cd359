import type { AtlasChange, AtlasMap, AtlasMeasure, CountryReport } from "../vocabulary/records.ts";
import names from "../world/names.json";
import { forecastOf } from "./forecast.ts";
import { type Measure, metaOf, valueIn, valuesIn } from "./measures.ts";
import { rankOf, standings, summaryOf } from "./standing.ts";

export const nameOf = (iso: string): string => (names as Record<string, string>)[iso] ?? iso;

function measureOf(measures: readonly Measure[], key: string): Measure {
  const measure = measures.find((each) => each.key === key);
  if (!measure) throw new Error("Zerun has no such measure.");
  return measure;
}

export function mapOf(measures: readonly Measure[], key: string, year: number | null): AtlasMap {
  const measure = measureOf(measures, key);
  const values = valuesIn(measure, year);
  return mapWith(metaOf(measure), values, measure.static ? null : year);
}

/** What every map says of its countries, wherever their values come from. */
export const mapWith = (meta: AtlasMeasure, values: ReadonlyMap<string, number>, year: number | null): AtlasMap => ({
  meta,
  values: Object.fromEntries(values),
  pct: standings(values, meta.better),
  names: Object.fromEntries([...values.keys()].map((iso) => [iso, nameOf(iso)])),
  summary: summaryOf(values.values()),
  year,
});

export function changeOf(measures: readonly Measure[], key: string, start: number, end: number): AtlasChange {
  const measure = measureOf(measures, key);
  const rows: Record<string, { start: number; end: number; cagr: number | null; delta: number }> = {};
  for (const iso of measure.series.keys()) {
    const [before, after] = [valueIn(measure, iso, start), valueIn(measure, iso, end)];
    if (before === null || after === null) continue;
    const cagr =
      measure.grows && before > 0 && after > 0 && end > start ? (after / before) ** (1 / (end - start)) - 1 : null;
    rows[iso] = { start: before, end: after, cagr, delta: after - before };
  }
  return { rows };
}

/** All that is known of one country, each measure in the asked year or, where it has none, the nearest before or after. */
export function countryOf(
  measures: readonly Measure[],
  code: string,
  asked: number | null,
  thisYear: number,
): CountryReport {
  const history = measures.flatMap((measure): CountryReport["history"][number][] => {
    const row = measure.series.get(code);
    if (!row) return [];
    const known = row.values.flatMap((value, at) => (value === null ? [] : [[row.first + at, value] as const]));
    const last = known.at(-1);
    if (!last) return [];
    const [year, value] = measure.static ? last : (known.findLast(([year]) => year <= (asked ?? year)) ?? known[0]!);
    const others = valuesIn(measure, year);
    const { key, label, unit, better, source } = measure;
    return [
      {
        key,
        label,
        unit,
        better,
        source,
        value,
        year: measure.static ? null : year,
        rank: rankOf(others, code, better),
        of: others.size,
        series: measure.static ? [] : known,
        forecast: measure.static ? undefined : forecastOf(known, measure.grows, thisYear),
      },
    ];
  });
  return { name: nameOf(code), history };
}
