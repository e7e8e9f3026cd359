import { keepBlob } from "#kit/store/kept-blobs.ts";
import { clipEnd, type MovrikProject } from "../film/film.ts";
import { mediaById, movrik, updateProject } from "../library/records.ts";
import { playerNow } from "./stage.ts";
import { editor, useEditor } from "./work.ts";

const LONGEST = 480;
const QUALITY = 0.75;
/** Darker than this, from 0 to 255, it is a gap or the end. */
const DARK = 10;
/** One pixel of so many shows how bright it is. */
const STRIDE = 64;

/** What stands for the film in the library: the picture at the playhead, or its first clip's when that is black. */
export async function keepCover(film: MovrikProject): Promise<void> {
  const thumb = await coverOf(film);
  const entry = movrik.now().projects.find(({ id }) => id === film.id);
  if (thumb && entry && entry.thumb !== thumb) updateProject(film.id, { thumb });
}

async function coverOf(film: MovrikProject): Promise<string | null | undefined> {
  const player = playerNow();
  if (!player || !film.clips.length) return undefined;
  const k = LONGEST / Math.max(film.w, film.h);
  const small = new OffscreenCanvas(Math.round(film.w * k), Math.round(film.h * k));
  // The program's own canvas stays with the graphics chip.
  const pen = small.getContext("2d", { willReadFrequently: true })!;
  pen.drawImage(player.canvas, 0, 0, small.width, small.height);
  const { data } = pen.getImageData(0, 0, small.width, small.height);
  let [sum, count] = [0, 0];
  for (let at = 0; at < data.length; at += STRIDE, count++) sum += data[at]! + data[at + 1]! + data[at + 2]!;
  if (sum / count / 3 > DARK) return keepBlob(await small.convertToBlob({ type: "image/jpeg", quality: QUALITY }));
  const pictures = film.clips.filter((clip) => clip.type === "media" && clip.kind !== "audio");
  const first = pictures.toSorted((a, b) => a.start - b.start || clipEnd(a) - clipEnd(b))[0];
  return first?.type === "media" ? mediaById(first.mediaId)?.thumb : undefined;
}

/** The cover is made when nothing has changed for so long. */
const REST_MS = 4000;

/** What stands for the film in the library follows when nobody works. Answers the way to stop that. */
export function coverAtRest(): () => void {
  let resting: ReturnType<typeof setTimeout> | undefined;
  let covered = editor().film;
  const rest = () => {
    clearTimeout(resting);
    resting = setTimeout(() => {
      const { film, isPlaying } = editor();
      if (!film || isPlaying || film === covered) return;
      covered = film;
      keepCover(film).catch((error) => console.warn("no cover", error));
    }, REST_MS);
  };
  const stop = useEditor.subscribe(({ film, isPlaying }, before) => {
    if (film !== before.film || isPlaying !== before.isPlaying) rest();
  });
  return () => {
    clearTimeout(resting);
    stop();
  };
}
