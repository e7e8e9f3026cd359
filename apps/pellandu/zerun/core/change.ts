import type { News } from "../live/news.ts";
import type { Told } from "../vocabulary/commands.ts";
import type { ChangeDomain, ChangeStory } from "../vocabulary/records.ts";
import names from "../world/names.json";
import type { Measure } from "./measures.ts";

/** Which measures tell of which kind of change, the leading one first. */
const DOMAINS: Readonly<Record<ChangeDomain, readonly string[]>> = {
  economic: ["gdp_pc", "work", "invest"],
  political: ["democracy"],
  social: ["life", "infant", "fertility", "school"],
};
const ALL_DOMAINS = Object.keys(DOMAINS) as ChangeDomain[];

/** For each country and measure its first and last figure between two years. */
export function changesSince(measures: readonly Measure[], since: number, until: number | null): Told<"now.change"> {
  const told = ALL_DOMAINS.flatMap((domain) =>
    DOMAINS[domain].flatMap((key) => {
      const measure = measures.find((each) => each.key === key);
      return measure ? [{ domain, measure }] : [];
    }),
  );
  const countries: Record<string, Record<string, readonly [number, number, number, number]>> = {};
  for (const { measure } of told)
    for (const [iso, { first, values }] of measure.series) {
      const known = values.flatMap((value, at) => {
        const year = first + at;
        return value === null || year < since || (until !== null && year > until) ? [] : [[year, value] as const];
      });
      const [start, end] = [known[0], known.at(-1)];
      if (!start || !end || start === end) continue;
      countries[iso] ??= {};
      countries[iso][measure.key] = [...start, ...end];
    }
  return {
    measures: told.map(({ domain, measure: { key, label, better, grows } }) => ({
      key,
      label,
      domain,
      better,
      how: grows ? "pct" : "delta",
    })),
    countries,
    names,
    latest: lastYear(told.map(({ measure }) => measure)),
  };
}

const lastYear = (measures: readonly Measure[]) => Math.max(...measures.map(({ last = 0 }) => last));

/** For each year, how many stories of each kind are held; `last` is the last year that has figures. */
export function activityOf(measures: readonly Measure[], news: News): Told<"now.activity"> {
  const yearsOf = (domain: ChangeDomain) => {
    const years: Record<number, number> = {};
    for (const { day } of news[domain] ?? []) {
      const year = Math.floor(day / 10_000);
      years[year] = (years[year] ?? 0) + 1;
    }
    return years;
  };
  const told = measures.filter(({ key }) => ALL_DOMAINS.some((domain) => DOMAINS[domain].includes(key)));
  return {
    last: lastYear(told),
    kinds: { economic: yearsOf("economic"), political: yearsOf("political"), social: yearsOf("social") },
  };
}

/** The news of some days. Where a newspaper sits says nothing of where it happened: a story has no place by itself. */
export function storiesOf(news: News, days: number, now: Date): Told<"now.stories"> {
  const since = Number(new Date(now.getTime() - days * 86_400_000).toISOString().slice(0, 10).replaceAll("-", ""));
  const rows = ALL_DOMAINS.flatMap((domain) =>
    (news[domain] ?? [])
      .filter(({ day }) => day >= since)
      .map(
        ({ url, title, domain: paper, day }): ChangeStory => ({
          id: url,
          title,
          domain,
          lat: null,
          lon: null,
          place: "",
          iso: "",
          day,
          what: paper,
          conflict: false,
          mentions: 1,
          url,
        }),
      ),
  );
  const count = (domain: ChangeDomain) => rows.filter((row) => row.domain === domain).length;
  return {
    rows,
    counts: { economic: count("economic"), political: count("political"), social: count("social") },
    countries: {},
    newest: rows.length ? Math.max(...rows.map(({ day }) => day)) : null,
  };
}
