import type { Aftermath, HistoryEvent } from "../vocabulary/records.ts";
import { featureAt } from "../world/lands.ts";
import { type Measure, valueIn, valuesIn } from "./measures.ts";
import { quantile } from "./standing.ts";

const MEASURES = [
  { measure: "gdp_pc", unit: "share" },
  { measure: "life", unit: "years" },
  { measure: "democracy", unit: "0 to 1" },
] as const;
const SPAN = 5;
/** Fewer cases say nothing of others. */
const FEWEST = 8;

/** How a measure moved in a country over five years; amounts by their rate. */
function moved(measure: Measure, iso: string, from: number): number | null {
  const [before, after] = [valueIn(measure, iso, from), valueIn(measure, iso, from + SPAN)];
  if (before === null || after === null || (measure.grows && (before <= 0 || after <= 0))) return null;
  return measure.grows ? Math.log(after / before) : after - before;
}

/**
 * What followed each kind of event: the country's five years after it, less its five years before, less what the country
 * in the middle of the world did in the same years.
 */
export function aftermathOf(events: readonly HistoryEvent[], measures: readonly Measure[]): Aftermath {
  const cases = new Map<string, { iso: string; year: number; kind: string }>();
  for (const [, , , lat, lon, year, , kind] of events) {
    if (year < 1800) continue;
    const iso = featureAt(lat, lon);
    // The battles of one war are one case.
    if (iso) cases.set(`${kind} ${iso} ${Math.floor(year / SPAN)}`, { iso, year, kind });
  }
  const kinds = [...new Set([...cases.values()].map(({ kind }) => kind))];
  const found = MEASURES.flatMap(({ measure: key, unit }) => {
    const measure = measures.find((each) => each.key === key);
    return measure ? [{ key, unit, measure, world: worldBy(measure) }] : [];
  });
  const rows = kinds.map((kind) => ({
    kind,
    effects: found.map(({ key, unit, measure, world }) => {
      const effects = [...cases.values()].flatMap((each) => {
        if (each.kind !== kind) return [];
        const [after, before] = [moved(measure, each.iso, each.year), moved(measure, each.iso, each.year - SPAN)];
        const others = world(each.year);
        return after === null || before === null || others === null ? [] : [after - before - others];
      });
      return { measure: key, unit, ...meanOf(effects) };
    }),
  }));
  return {
    rows,
    note: `The ${SPAN} years after an event, less the country’s own ${SPAN} before and what the country in the middle of the world did in the same years. It shows what came after, not what the event caused.`,
  };
}

/** How the country in the middle moved from five years to the next five. */
function worldBy(measure: Measure) {
  const known = new Map<number, number | null>();
  return (year: number) => {
    let middle = known.get(year);
    if (middle === undefined) {
      const changes = [...valuesIn(measure, year).keys()].flatMap((iso) => {
        const [after, before] = [moved(measure, iso, year), moved(measure, iso, year - SPAN)];
        return after === null || before === null ? [] : [after - before];
      });
      middle = quantile(
        changes.sort((a, b) => a - b),
        0.5,
      );
      known.set(year, middle);
    }
    return middle;
  };
}

function meanOf(effects: readonly number[]) {
  const n = effects.length;
  if (n < FEWEST) return { effect: null, lo: 0, hi: 0, n, significant: false };
  const effect = effects.reduce((sum, each) => sum + each, 0) / n;
  const spread = Math.sqrt(effects.reduce((sum, each) => sum + (each - effect) ** 2, 0) / (n - 1));
  const wide = (1.96 * spread) / Math.sqrt(n);
  return { effect, lo: effect - wide, hi: effect + wide, n, significant: Math.abs(effect) > wide };
}
