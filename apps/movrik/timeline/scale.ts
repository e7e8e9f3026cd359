/** Pixels for a second, from four minutes across a phone to single frames. */
export const ZOOM = { least: 1, most: 400 };
/** `fitting`: however long a film is, it can be seen whole. */
export const heldZoom = (pps: number, fitting: number): number =>
  Math.min(ZOOM.most, Math.max(Math.min(ZOOM.least, fitting), pps));

const HOUR = 3600;
const STEPS = [
  ...[1 / 30, 0.1, 0.25, 0.5, 1, 2, 5, 10, 15, 30, 60, 120, 300, 600],
  ...[HOUR / 2, HOUR, 2 * HOUR, 6 * HOUR, 12 * HOUR],
];
/** Labels and lines stand at least so many pixels apart. */
const MAJOR = 80;
const MINOR = 10;

/** The steps of the ruler at a zoom, in seconds: those with a time beside them, and the small ones between. */
export function rulerSteps(pps: number): { major: number; minor: number } {
  const major = STEPS.find((step) => step * pps >= MAJOR) ?? 12 * HOUR;
  return { major, minor: STEPS.find((step) => step * pps >= MINOR) ?? major };
}

/** The whole film in view, or ten seconds of an empty one. */
export const fittingZoom = (width: number, duration: number): number =>
  Math.min(ZOOM.most, (width - 40) / (Math.max(10, duration) * 1.08));
