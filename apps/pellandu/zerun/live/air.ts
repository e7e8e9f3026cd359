import * as v from "valibot";
import { ALL_PLACES, CITIES } from "./cities.ts";
import type { Feed } from "./feed.ts";

const City = v.object({ current: v.object({ us_aqi: v.nullish(v.number()) }) });

/** By city: the air quality index as the United States count it, 0 to 500. */
export function readAir(answer: unknown, cities = CITIES): Record<string, number | null> {
  const rows = v.parse(v.array(City), Array.isArray(answer) ? answer : [answer]);
  if (rows.length !== cities.length) throw new Error(`it answered for ${rows.length} of ${cities.length} cities`);
  return Object.fromEntries(rows.map(({ current }, at) => [cities[at]!.id, current.us_aqi ?? null]));
}

export const air: Feed<Record<string, number | null>> = {
  label: "City air",
  source: "Open-Meteo.com, from the Copernicus Atmosphere Monitoring Service",
  every: 180,
  parts: [
    async ({ json }) =>
      readAir(await json(`https://air-quality-api.open-meteo.com/v1/air-quality?${ALL_PLACES}&current=us_aqi`)),
  ],
};
