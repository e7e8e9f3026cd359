import type { HazardItem, PlaceAssessment, WatchedPlace } from "../vocabulary/records.ts";

/** Kilometers over the ground. */
export function km(lat: number, lon: number, otherLat: number, otherLon: number): number {
  const radians = Math.PI / 180;
  const [up, across] = [(otherLat - lat) * radians, (otherLon - lon) * radians];
  const a = Math.sin(up / 2) ** 2 + Math.cos(lat * radians) * Math.cos(otherLat * radians) * Math.sin(across / 2) ** 2;
  return 12742 * Math.asin(Math.min(1, Math.sqrt(a)));
}

const RED: Readonly<Record<string, number>> = { red: 45, orange: 30, yellow: 15 };
/** How much of what happens far away may still be felt: the weight of a hazard at its very place. */
const weightOf = ({ kind, mag, alert_level }: HazardItem) =>
  (RED[alert_level ?? ""] ?? 0) + (kind === "quake" ? Math.max(0, (mag ?? 0) - 3) * 15 : 25);

const LEVELS = [
  [60, "severe"],
  [35, "alert"],
  [10, "watch"],
  [0, "calm"],
] as const;

/** Each watched place against the hazards within its radius. Without a feed that was read there is nothing to say. */
export function assess(places: readonly WatchedPlace[], hazards: readonly HazardItem[]): PlaceAssessment[] {
  return places.map(({ id, lat, lon, radius_km }) => {
    const factors = hazards
      .flatMap((hazard) => {
        const away = km(lat, lon, hazard.lat, hazard.lon);
        if (away > radius_km) return [];
        const points = Math.round(weightOf(hazard) * (1 - (away / radius_km) * 0.7));
        return [{ label: hazard.title, points, why: `${Math.round(away)} km away` }];
      })
      .filter(({ points }) => points > 0)
      .sort((a, b) => b.points - a.points);
    const score = Math.min(
      100,
      factors.reduce((sum, { points }) => sum + points, 0),
    );
    return { domain_id: id, score, level: LEVELS.find(([from]) => score >= from)![1], factors };
  });
}
