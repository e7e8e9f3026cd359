import * as v from "valibot";
import type { HazardItem } from "../vocabulary/records.ts";
import { type Feed, secure } from "./feed.ts";
import { listOf } from "./shapes.ts";

const Quakes = v.object({
  features: listOf(
    v.object({
      id: v.string(),
      geometry: v.object({ coordinates: v.looseTuple([v.number(), v.number(), v.nullish(v.number())]) }),
      properties: v.object({
        mag: v.nullish(v.number()),
        place: v.nullish(v.string()),
        time: v.number(),
        url: v.nullish(v.string()),
        alert: v.nullish(v.string()),
        tsunami: v.nullish(v.number()),
        title: v.nullish(v.string()),
        type: v.nullish(v.string()),
      }),
    }),
  ),
});

export const readQuakes = (answer: unknown): HazardItem[] =>
  v.parse(Quakes, answer).features.map(({ id, geometry, properties }) => {
    const [lon, lat, depth] = geometry.coordinates;
    const { mag, place, time, url, alert, tsunami, title, type } = properties;
    return {
      id,
      kind: "quake",
      lat,
      lon,
      title: title ?? `M ${mag ?? "?"} - ${place ?? "unknown place"}`,
      time: new Date(time).toISOString(),
      source: "usgs",
      url: secure(url),
      mag,
      depth_km: depth,
      tsunami: tsunami === 1,
      alert_level: alert,
      category: type === "earthquake" || !type ? "Earthquake" : type,
    };
  });

/** Of the last day, from magnitude 2.5: below that nobody far away feels them. */
export const earthquakes: Feed<HazardItem[]> = {
  label: "Earthquakes",
  source: "U.S. Geological Survey, from magnitude 2.5",
  every: 5,
  parts: [
    async ({ json }) =>
      readQuakes(await json("https://earthquake.usgs.gov/earthquakes/feed/v1.0/summary/2.5_day.geojson")),
  ],
};
