/** Pixels for a second, from five minutes across a phone to single frames. */
export const ZOOM = { least: 1, most: 400 };
export const heldZoom = (pps: number): number => Math.min(ZOOM.most, Math.max(ZOOM.least, pps));

const STEPS = [1 / 30, 0.1, 0.25, 0.5, 1, 2, 5, 10, 15, 30, 60, 120, 300, 600];
/** Labels and lines stand at least so many pixels apart. */
const MAJOR = 80;
const MINOR = 10;

/** The steps of the ruler at a zoom, in seconds: those with a time beside them, and the small ones between. */
export function rulerSteps(pps: number): { major: number; minor: number } {
  const major = STEPS.find((step) => step * pps >= MAJOR) ?? 600;
  return { major, minor: STEPS.find((step) => step * pps >= MINOR) ?? major };
}

/** The whole film in view, or ten seconds of an empty one. */
export const fittingZoom = (width: number, duration: number): number =>
  heldZoom((width - 40) / (Math.max(10, duration) * 1.08));
