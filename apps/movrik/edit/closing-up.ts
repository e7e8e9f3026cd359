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
const groundOf = ({ tracks }: MovrikProject) => tracks.findLast(({ kind }) => kind === "video")?.id;
const inOrder = (a: MovrikClip, b: MovrikClip) => a.start - b.start;

/**
 * A film in which clips of the ground have become shorter, longer or none: what follows there moves up or makes room, and
 * what lies above it goes along with its picture. Sounds stay. `before` is the film without the change.
 */
export function closeUp(before: MovrikProject, film: MovrikProject): MovrikProject {
  const ground = groundOf(film);
  const row = before.clips.filter(({ track }) => track === ground).sort(inOrder);
  const moved = new Map<string, number>();
  let by = 0;
  for (const clip of row) {
    moved.set(clip.id, by);
    const now = clipById(film, clip.id);
    by += (now ? clipDur(now) : 0) - clipDur(clip);
  }
  const isSame = row.every((clip) => clipById(film, clip.id) && clipDur(clipById(film, clip.id)!) === clipDur(clip));
  if (isSame) return film;
  const above = film.clips.filter((clip) => clip.track !== ground && !isAudio(clip));
  for (const { id, start } of above) {
    const below = row.findLast((clip) => clip.start <= start);
    moved.set(id, (below && moved.get(below.id)) ?? 0);
  }
  const closed = clipsChanged(film, [...moved.keys()], (clip) => {
    const { start } = clipById(before, clip.id) ?? clip;
    return { ...clip, start: Math.max(0, start + moved.get(clip.id)!) };
  });
  return above.reduce((now, { id }) => settle(now, new Set([id])), closed);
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
    return clipsChanged(
      now,
      following.map((one) => one.id),
      (one) => ({ ...one, start: one.start + clipDur(clip) }),
    );
  }, film);
}
