import { clipById, clipEnd, isAudio, type MovrikProject, trackById } from "../film/film.ts";
import { trimEnd } from "./dragging.ts";

/** In seconds: nobody minds a shorter black end, and a shorter sound is none. */
const NOTICED = 0.5;

/** Titles and cards are pictures too. */
export const picturesEnd = ({ clips }: MovrikProject) =>
  clips.reduce((end, clip) => (isAudio(clip) ? end : Math.max(end, clipEnd(clip))), 0);

/** The sounds that begin with the pictures and play on over a black film when the last one is over. */
export function soundsRunningOn(film: MovrikProject): string[] {
  const end = picturesEnd(film);
  return film.clips
    .filter((clip) => isAudio(clip) && clip.start < end - NOTICED && clipEnd(clip) > end + NOTICED)
    .filter(({ track }) => !trackById(film, track)?.locked)
    .map(({ id }) => id);
}

/** Those of them that are named end with the last picture. */
export function endWithPictures(film: MovrikProject, ids: readonly string[]): MovrikProject {
  const end = picturesEnd(film);
  return soundsRunningOn(film)
    .filter((id) => ids.includes(id))
    .reduce((now, id) => {
      const clip = clipById(now, id)!;
      return trimEnd(now, clip, end - clipEnd(clip), (t) => ({ t })).film;
    }, film);
}
