import * as v from "valibot";
import type { Feed } from "./feed.ts";

export interface SpaceWeather {
  /** The planetary index of the last three hours, 0 to 9. */
  kp: number;
  /** "G1" to "G5"; null while there is no geomagnetic storm. */
  storm: string | null;
  at: string;
}

/** Rows with names, or a first row of names and then values alone: the feed has sent both. */
const Row = v.object({ time_tag: v.string(), Kp: v.pipe(v.union([v.string(), v.number()]), v.transform(Number)) });

export function readKp(answer: unknown): SpaceWeather {
  const rows = v.parse(v.array(v.unknown()), answer);
  const [head] = rows;
  const named = Array.isArray(head)
    ? rows.slice(1).map((row) => Object.fromEntries(head.map((name, at) => [name, (row as unknown[])[at]])))
    : rows;
  const last = v.parse(Row, named.at(-1));
  // G1 begins at 5, and G5 is 9.
  const level = Math.floor(last.Kp) - 4;
  return {
    kp: last.Kp,
    storm: level >= 1 ? `G${Math.min(5, level)}` : null,
    at: new Date(`${last.time_tag.replace(" ", "T")}Z`.replace("ZZ", "Z")).toISOString(),
  };
}

export const spaceWeather: Feed<SpaceWeather> = {
  label: "Space weather",
  source: "NOAA, Space Weather Prediction Center",
  every: 60,
  parts: [
    async ({ json }) => readKp(await json("https://services.swpc.noaa.gov/products/noaa-planetary-k-index.json")),
  ],
};
