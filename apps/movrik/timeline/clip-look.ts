import { clipDur, type MediaClip } from "../film/film.ts";
import { STRIP } from "../library/probe.ts";
import type { MovrikMedia } from "../library/records.ts";
import { stripPicture } from "./strips.ts";

type Pen = CanvasRenderingContext2D;

interface Part {
  /** In seconds since the clip's start: only what can be seen is drawn. */
  from: number;
  to: number;
  pps: number;
  height: number;
  isThere: () => void;
}

/** A clip's pictures and the outline of its sound, as far as they are in view. */
export function drawLook(pen: Pen, clip: MediaClip, item: MovrikMedia, part: Part): void {
  if (clip.kind === "video") drawStrip(pen, clip, item, part);
  if (clip.kind === "image") drawPhoto(pen, item, part);
  if (clip.kind !== "image" && item.peaks?.length) drawSound(pen, clip, item, part);
}

/** Around each picture, as much as the box has of a border. */
const EDGE = 6;

function drawStrip(pen: Pen, clip: MediaClip, item: MovrikMedia, { from, to, pps, height, isThere }: Part) {
  const strip = item.strip && stripPicture(item.strip, isThere);
  if (!strip) return;
  const width = ((height - EDGE) * 16) / 9;
  const own = strip.width / STRIP.count;
  // Upright films show their middle.
  const shown = Math.min(strip.height, (own * height) / width);
  const first = Math.floor((from * pps) / width);
  for (let at = first; at * width < to * pps; at++) {
    const time = clip.in + ((at + 0.5) * width * (clip.speed || 1)) / pps;
    const frame = Math.min(STRIP.count - 1, Math.max(0, Math.floor((time / (item.duration || 1)) * STRIP.count)));
    const x = at * width - from * pps;
    pen.drawImage(strip, frame * own, (strip.height - shown) / 2, own, shown, x, 0, width + 0.5, height);
  }
}

function drawPhoto(pen: Pen, item: MovrikMedia, { from, pps, height, isThere }: Part) {
  const photo = item.thumb && stripPicture(item.thumb, isThere);
  if (!photo) return;
  const width = (height - EDGE) * 1.5;
  const k = Math.max(width / photo.width, height / photo.height);
  const [w, h] = [width / k, height / k];
  pen.drawImage(photo, (photo.width - w) / 2, (photo.height - h) / 2, w, h, -from * pps, 0, width, height);
}

const SOUND = { audio: "rgba(176, 226, 190, 0.85)", video: "rgba(255, 255, 255, 0.34)" };
const TALLEST = 40;

function drawSound(pen: Pen, clip: MediaClip, { peaks = [], duration }: MovrikMedia, { from, to, pps, height }: Part) {
  const tall = Math.min(TALLEST, height - EDGE);
  const isAudio = clip.kind === "audio";
  pen.fillStyle = SOUND[isAudio ? "audio" : "video"];
  const middle = isAudio ? height / 2 : height - tall / 2;
  const length = clipDur(clip);
  const whole = duration || clip.out;
  for (let x = 0; x < (to - from) * pps; x += 2) {
    const time = clip.in + ((clip.out - clip.in) * (from + x / pps)) / length;
    const peak = peaks[Math.min(peaks.length - 1, Math.floor((time / whole) * peaks.length))] ?? 0;
    const bar = Math.min(tall, Math.max(1, peak * (tall - 2) * clip.volume));
    pen.fillRect(x, middle - bar / 2, 1.5, bar);
  }
}
