import { uid } from "#common/ids.ts";
import {
  type CardClip,
  clipDur,
  clipEnd,
  kindFor,
  type MediaClip,
  type MovrikClip,
  type MovrikProject,
  NO_TRANSITION,
  type TitleClip,
  type TrackKind,
  trackById,
  withClips,
} from "../film/film.ts";
import type { MovrikMedia } from "../library/records.ts";

/** Clips that only touch lie beside each other. */
export const TOUCH = 1e-6;
const NOBODY: ReadonlySet<string> = new Set();

/** Whether a clip on the track, other than the ignored ones, is in the way of this span. */
export function overlaps(
  film: MovrikProject,
  track: string,
  start: number,
  dur: number,
  ignore: ReadonlySet<string> = NOBODY,
): boolean {
  return film.clips.some(
    (clip) =>
      clip.track === track && !ignore.has(clip.id) && start < clipEnd(clip) - TOUCH && clip.start < start + dur - TOUCH,
  );
}

/** A new track: video on top of all, audio below all. */
export function addTrack(film: MovrikProject, kind: TrackKind): { film: MovrikProject; track: string } {
  const letter = kind === "video" ? "v" : "a";
  const count = film.tracks.filter((track) => track.kind === kind).length + 1;
  const track = { id: letter + uid().slice(-5), kind, name: `${letter.toUpperCase()}${count}` };
  const tracks = kind === "video" ? [track, ...film.tracks] : [...film.tracks, track];
  return { film: { ...film, tracks }, track: track.id };
}

interface Span {
  start: number;
  dur: number;
  /** The track that is tried first. */
  preferred?: string;
  ignore?: ReadonlySet<string>;
}

/** A track on which the span has room; a new one when all are taken or locked. */
export function freeTrack(film: MovrikProject, kind: TrackKind, { start, dur, preferred, ignore }: Span) {
  const open = film.tracks.filter((track) => track.kind === kind && !track.locked);
  const first = open.find(({ id }) => id === preferred);
  // By itself a picture goes to the bottom, as the ground of the film.
  const order = first
    ? [first, ...open.filter((track) => track !== first)]
    : preferred || kind === "audio"
      ? open
      : open.toReversed();
  const free = order.find(({ id }) => !overlaps(film, id, start, dur, ignore));
  return free ? { film, track: free.id } : addTrack(film, kind);
}

const endOf = ({ clips }: MovrikProject, track: string): number =>
  clips.reduce((end, clip) => (clip.track === track ? Math.max(end, clipEnd(clip)) : end), 0);

const IMAGE_SECONDS = 5;
export const lengthOf = ({ kind, duration }: MovrikMedia): number =>
  kind === "image" ? IMAGE_SECONDS : duration || IMAGE_SECONDS;

const plain = { opacity: 1, fadeIn: 0, fadeOut: 0, tIn: NO_TRANSITION, tOut: NO_TRANSITION, filters: {} };

const newMediaClip = (item: MovrikMedia, start: number, track: string): MediaClip => ({
  ...{ id: uid(), type: "media", track, kind: item.kind, mediaId: item.id, name: item.name, start },
  ...{ in: 0, out: lengthOf(item), speed: 1, volume: 1, x: 0, y: 0, scale: 1, rot: 0, fit: "contain" },
  ...plain,
});

interface Added {
  film: MovrikProject;
  clip: MovrikClip;
}

/** A library item as a clip: where it is dropped, else at the end of its main track. */
export function addMedia(film: MovrikProject, item: MovrikMedia, at: { track?: string; start?: number } = {}): Added {
  const kind = item.kind === "audio" ? "audio" : "video";
  const open = film.tracks.filter((track) => track.kind === kind && !track.locked);
  const main = at.track ?? (kind === "video" ? open.at(-1) : open[0])?.id;
  const start = at.start ?? (main ? endOf(film, main) : 0);
  const dur = lengthOf(item);
  const isFree = main !== undefined && trackById(film, main)?.kind === kind && !overlaps(film, main, start, dur);
  const place = isFree ? { film, track: main } : freeTrack(film, kind, { start, dur, preferred: main });
  return withClip(place.film, newMediaClip(item, start, place.track));
}

/** What a title or card has by itself. */
export type Overlay = Partial<Omit<TitleClip, "id">> | Partial<Omit<CardClip, "id">>;

/** A title lies on top of the film, a card at its bottom. */
export function addOverlay(film: MovrikProject, overlay: Overlay, start: number): Added {
  const given = { ...plain, id: uid(), name: "", start, track: "", ...overlay };
  const clip =
    given.type === "card"
      ? ({ dur: 3, c1: "#17150f", angle: 135, ...given } as CardClip)
      : ({
          ...{ dur: 4, x: 0, y: 0, text: "", size: 8, weight: 700, font: "Segoe UI", color: "#ffffff" },
          ...{ align: "center", anim: "none" },
          ...given,
        } as TitleClip);
  const video = film.tracks.filter(({ kind }) => kind === "video");
  const preferred = (clip.type === "card" ? video.at(-1) : video[0])?.id;
  const place = freeTrack(film, "video", { start, dur: clip.dur, preferred });
  return withClip(place.film, { ...clip, track: place.track });
}

const withClip = (film: MovrikProject, clip: MovrikClip): Added => ({
  film: { ...film, clips: [...film.clips, clip] },
  clip,
});

/** Whatever was moved over another clip goes to a track where it has room. */
export function settle(film: MovrikProject, moved: ReadonlySet<string>): MovrikProject {
  let now = film;
  for (const clip of film.clips) {
    if (!moved.has(clip.id)) continue;
    const [start, dur, ignore] = [clip.start, clipDur(clip), new Set([clip.id])];
    if (!overlaps(now, clip.track, start, dur, ignore)) continue;
    const place = freeTrack(now, kindFor(clip), { start, dur, preferred: clip.track, ignore });
    now = withClips(place.film, new Map([[clip.id, { ...clip, track: place.track }]]));
  }
  return now;
}
