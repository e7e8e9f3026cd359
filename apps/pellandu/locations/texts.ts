import { LOCATIONS } from "#content/history/locations.ts";
import type { ReadingMode } from "#content/history/readings.ts";

/** What each place tells in each reading, by its page: read when the globe opens. */
export const READINGS: Readonly<Record<string, Readonly<Record<ReadingMode, string>>>> = Object.fromEntries(
  LOCATIONS.map(({ slug, summary, ancestral, colonial, current }) => [
    slug,
    { history: summary, ancestral, colonized: colonial, current },
  ]),
);
