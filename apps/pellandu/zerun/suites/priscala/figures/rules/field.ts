export type Weather = "drought" | "good" | "flood";

/** What so much rain is for a field, from none (0) to all that can fall (1). */
export const weatherOf = (rain: number): Weather => (rain <= 0.15 ? "drought" : rain >= 0.9 ? "flood" : "good");

/** How far the plants get in each weather. */
export const YIELD: Readonly<Record<Weather, number>> = { drought: 0.25, good: 1, flood: 0.55 };

/** How high the plants stand a moment later, from seedlings (0) to full ears (1). */
export const grow = (growth: number, rain: number, seconds: number): number =>
  growth + (YIELD[weatherOf(rain)] - growth) * seconds * 0.25;
