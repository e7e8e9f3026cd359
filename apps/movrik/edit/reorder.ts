import { clipById, clipDur, clipEnd, clipsChanged, type MovrikClip, type MovrikProject } from "../film/film.ts";

const middle = (clip: MovrikClip) => clip.start + clipDur(clip) / 2;

/**
 * A clip that is dropped on others of its own track changes places with those that it has passed: they close up where it
 * was and make room where it is. One that has passed none goes back. `film` is as it was when the finger came.
 */
export function reorder(film: MovrikProject, id: string, droppedAt: number): MovrikProject {
  const clip = clipById(film, id);
  if (!clip) return film;
  const dur = clipDur(clip);
  const isLater = droppedAt > clip.start;
  const passed = film.clips.filter(
    (one) =>
      one.track === clip.track &&
      one.id !== id &&
      (isLater
        ? one.start > clip.start && middle(one) < droppedAt + dur
        : one.start < clip.start && middle(one) > droppedAt),
  );
  if (!passed.length) return film;
  const start = isLater ? Math.max(...passed.map(clipEnd)) - dur : Math.min(...passed.map((one) => one.start));
  const by = isLater ? -dur : dur;
  const ids = [id, ...passed.map((one) => one.id)];
  return clipsChanged(film, ids, (one) => ({ ...one, start: one.id === id ? start : one.start + by }));
}
