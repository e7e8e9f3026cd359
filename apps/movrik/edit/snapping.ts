import { clipEnd, type MovrikProject } from "../film/film.ts";

/** So many pixels from a target an edge jumps to it. */
const NEAR = 8;

/** Where things like to begin and end. */
export const snapPoints = (film: MovrikProject, t: number, without: ReadonlySet<string> = new Set()): number[] => [
  0,
  t,
  ...film.markers,
  ...film.clips.flatMap((clip) => (without.has(clip.id) ? [] : [clip.start, clipEnd(clip)])),
];

export interface Snapped {
  t: number;
  /** The target that was hit. */
  hit?: number;
}

/** The nearest target within reach, the earlier of two that are equally near. */
export function snapTo(t: number, targets: readonly number[], pps: number): Snapped {
  let hit: number | undefined;
  let least = NEAR / pps;
  for (const target of targets) {
    const distance = Math.abs(target - t);
    if (distance < least) [hit, least] = [target, distance];
  }
  return hit === undefined ? { t } : { t: hit, hit };
}
