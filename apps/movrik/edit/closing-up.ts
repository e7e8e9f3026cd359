import {
  clipById,
  clipDur,
  clipEnd,
  clipsChanged,
  isAudio,
  type MovrikClip,
  type MovrikProject,
} from "../film/film.ts";
import { overlaps, settle, TOUCH } from "./placing.ts";

/** The lowest pictures: where they have a gap, the film is black. */
export const groundOf = ({ tracks }: MovrikProject) => tracks.findLast(({ kind }) => kind === "video")?.id;
const idsOf = (clips: readonly MovrikClip[]) => clips.map(({ id }) => id);
const rowOf = ({ clips }: MovrikProject, ground: string | undefined) => clips.filter(({ track }) => track === ground);

const isAbove = (clip: MovrikClip, t: number) => clip.start <= t + TOUCH && t < clipEnd(clip) - TOUCH;

/** A moment of a clip, in seconds since its start, after the clip was cut or made faster. One that is gone is at the cut. */
function momentIn(now: MovrikClip | undefined, was: MovrikClip, since: number): number {
  if (!now) return 0;
  const isMedia = was.type === "media" && now.type === "media";
  const moment = isMedia ? (was.in + since * was.speed - now.in) / now.speed : since;
  return Math.min(clipDur(now), Math.max(0, moment));
}

/**
 * A film in which clips of the ground have become shorter, longer or none: what follows there moves up or makes room, and
 * what began above it stays with its picture. Sounds stay. `before` is the film without the change.
 */
export function closeUp(before: MovrikProject, film: MovrikProject): MovrikProject {
  const ground = groundOf(film);
  const row = rowOf(before, ground);
  const cuts = row.flatMap((clip) => {
    const now = clipById(film, clip.id);
    const by = (now ? clipDur(now) : 0) - clipDur(clip);
    return by ? [{ end: clipEnd(clip), by }] : [];
  });
  if (!cuts.length) return film;
  const closed = (t: number) => cuts.reduce((now, { end, by }) => (end <= t + TOUCH ? now + by : now), t);
  const pictures = film.clips.filter((clip) => !isAudio(clip));
  const together = clipsChanged(film, idsOf(pictures), (clip) => {
    const { start } = clipById(before, clip.id) ?? clip;
    const below = clip.track === ground ? undefined : row.find((one) => isAbove(one, start));
    const now = below
      ? closed(below.start) + momentIn(clipById(film, below.id), below, start - below.start)
      : closed(start);
    return { ...clip, start: Math.max(0, now) };
  });
  return settle(together, new Set(idsOf(pictures.filter(({ track }) => track !== ground))));
}

/** A film in which clips of the ground have been moved: what began above each of them goes along. */
export function goAlong(before: MovrikProject, film: MovrikProject): MovrikProject {
  const ground = groundOf(film);
  const moved = rowOf(before, ground).flatMap((was) => {
    const now = clipById(film, was.id) ?? was;
    return now.track === ground && now.start !== was.start ? [{ was, by: now.start - was.start }] : [];
  });
  if (!moved.length) return film;
  const above = film.clips.filter((clip) => clip.track !== ground && !isAudio(clip));
  return clipsChanged(film, idsOf(above), (clip) => {
    const { start } = clipById(before, clip.id) ?? clip;
    const below = moved.find(({ was }) => isAbove(was, start));
    return below ? { ...clip, start: Math.max(0, start + below.by) } : clip;
  });
}

/** How early a clip may be made to begin: only what lies in the ground comes back to its place when the film closes up. */
export const earliestOf = (film: MovrikProject, clip: MovrikClip): number =>
  clip.track === groundOf(film) ? Number.NEGATIVE_INFINITY : 0;

/** The pictures and titles after the clips in the ground make room for a copy of each. */
export function makeRoom(film: MovrikProject, ids: readonly string[]): MovrikProject {
  const ground = groundOf(film);
  return ids.reduce((now, id) => {
    const clip = clipById(now, id);
    if (!clip || clip.track !== ground || !overlaps(now, ground, clipEnd(clip), clipDur(clip))) return now;
    const following = now.clips.filter((one) => !isAudio(one) && one.start >= clipEnd(clip) - TOUCH);
    return clipsChanged(now, idsOf(following), (one) => ({ ...one, start: one.start + clipDur(clip) }));
  }, film);
}
