import { drawCard } from "./card.ts";
import { ease } from "./ease.ts";
import { clipDur, clipEnd, type MediaClip, type MovrikClip, type MovrikProject, trackById } from "./film.ts";
import { filterCss } from "./looks.ts";
import { drawTitle, type Pen } from "./title.ts";

/** A clip's picture as it is now, from a player or from a decoder. */
export interface Picture {
  w: number;
  h: number;
  draw(pen: Pen, x: number, y: number, w: number, h: number): void;
}
/** Nothing while it is not there yet. */
export type PictureOf = (clip: MediaClip) => Picture | null | undefined;

/** Until its end, not at it, and only on a track that is shown. */
export const isOn = (film: MovrikProject, clip: MovrikClip, t: number): boolean =>
  clip.start <= t && t < clipEnd(clip) && !trackById(film, clip.track)?.hidden;

/** How much of a clip's picture and sound is left at its faded ends. */
export function fadeOf(clip: MovrikClip, t: number): number {
  const since = t - clip.start;
  const left = clipDur(clip) - since;
  let fade = 1;
  if (clip.fadeIn > 0 && since < clip.fadeIn) fade *= since / clip.fadeIn;
  if (clip.fadeOut > 0 && left < clip.fadeOut) fade *= left / clip.fadeOut;
  return Math.min(1, Math.max(0, fade));
}

/** How loud a clip is at a time. */
export function volumeAt(film: MovrikProject, clip: MediaClip, t: number): number {
  if (clip.muted || trackById(film, clip.track)?.muted) return 0;
  return clip.volume * fadeOf(clip, t) * film.master;
}

/** The film at a time. `scale`: pixels of the canvas for each of the film's. */
export function drawFilm(pen: Pen, film: MovrikProject, t: number, pictureOf: PictureOf, scale = 1): void {
  const { w, h } = film;
  pen.setTransform(scale, 0, 0, scale, 0, 0);
  Object.assign(pen, { globalAlpha: 1, filter: "none", fillStyle: "#000" });
  // A color that the browser doesn't know leaves the black.
  pen.fillStyle = film.bg;
  pen.fillRect(0, 0, w, h);
  // The top track comes first in the list, and last here.
  for (const track of film.tracks.toReversed())
    if (track.kind === "video" && !track.hidden)
      for (const clip of film.clips)
        if (clip.track === track.id && clip.start <= t && t < clipEnd(clip))
          drawClip(pen, film, clip, t, pictureOf, scale);
}

/** What the transitions at a clip's ends do to it. */
function transitionsAt(clip: MovrikClip, t: number, W: number) {
  const now = { alpha: 1, shift: 0, scale: 1, blur: 0, wipe: 1 };
  const since = t - clip.start;
  const ends = [
    [clip.tIn, since, 1],
    [clip.tOut, clipDur(clip) - since, -1],
  ] as const;
  for (const [{ type, dur }, passed, direction] of ends) {
    if (type === "none") continue;
    const p = Math.max(0, passed / Math.max(0.05, dur || 0.5));
    if (p >= 1) continue;
    const e = ease(p);
    if (type === "fade" || type === "dip") now.alpha *= e;
    if (type === "slide") now.shift += (1 - e) * W * direction;
    if (type === "zoom") {
      now.scale *= 0.55 + 0.45 * e;
      now.alpha *= e;
    }
    if (type === "blur") {
      now.blur += (1 - e) * 24;
      now.alpha *= Math.min(1, 1.5 * e);
    }
    if (type === "wipe") now.wipe = Math.min(now.wipe, e);
  }
  return now;
}

function drawClip(pen: Pen, film: MovrikProject, clip: MovrikClip, t: number, pictureOf: PictureOf, scale: number) {
  const { w: W, h: H } = film;
  const now = transitionsAt(clip, t, W);
  const alpha = clip.opacity * fadeOf(clip, t) * now.alpha;
  if (alpha <= 0.001) return;
  const picture = clip.type === "media" ? pictureOf(clip) : undefined;
  if (clip.type === "media" && !picture?.w) return;
  const since = t - clip.start;
  pen.save();
  pen.globalAlpha = alpha;
  if (now.wipe < 1) {
    pen.beginPath();
    pen.rect(0, 0, now.wipe * W, H);
    pen.clip();
  }
  if (clip.type === "title") {
    pen.translate(now.shift, 0);
    if (now.scale !== 1) {
      pen.translate(W / 2, H / 2);
      pen.scale(now.scale, now.scale);
      pen.translate(-W / 2, -H / 2);
    }
    drawTitle(pen, clip, since, W, H);
  } else {
    pen.filter = filterCss(clip.filters, now.blur, scale);
    if (clip.type === "card") drawCard(pen, clip, W, H);
    else if (picture) {
      const base = fitted(clip, picture.w, picture.h, film);
      const zoom = clip.scale * now.scale * (clip.kenburns ? 1 + (0.14 * since) / clipDur(clip) : 1);
      pen.translate(W / 2 + clip.x * W + now.shift, H / 2 + clip.y * H);
      if (clip.rot) pen.rotate((clip.rot * Math.PI) / 180);
      pen.scale(clip.flipH ? -zoom : zoom, zoom);
      const [w, h] = [picture.w * base, picture.h * base];
      picture.draw(pen, -w / 2, -h / 2, w, h);
    }
  }
  pen.restore();
}

const fitted = ({ fit }: MediaClip, w: number, h: number, { w: W, h: H }: MovrikProject) =>
  (fit === "cover" ? Math.max : Math.min)(W / w, H / h);

/** Where a clip's picture stands in the frame, as if it were not turned. `size`: the picture's own, where it is known. */
export function pictureBox(film: MovrikProject, clip: MediaClip, size?: { w?: number; h?: number }) {
  const { w: W, h: H } = film;
  const [own, tall] = size?.w && size.h ? [size.w, size.h] : [W, H];
  const base = fitted(clip, own, tall, film) * clip.scale;
  const [w, h] = [own * base, tall * base];
  const [cx, cy] = [W / 2 + clip.x * W, H / 2 + clip.y * H];
  return { x: cx - w / 2, y: cy - h / 2, w, h, cx, cy };
}
