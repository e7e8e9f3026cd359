import { FPS } from "./film.ts";

/** In seconds: a frame's own time lies a hair below it as often as above. */
const HAIR = 3e-6;
const two = (value: number) => String(value).padStart(2, "0");

/** "1:15", "1:02:05"; with frames "1:15.15". */
export function fmt(seconds: number, withFrames = false): string {
  const s = Number.isFinite(seconds) && seconds > 0 ? seconds + HAIR : 0;
  const [h, m, c] = [Math.floor(s / 3600), Math.floor((s % 3600) / 60), Math.floor(s % 60)];
  const frame = Math.floor((s % 1) * FPS);
  return `${h ? `${h}:${two(m)}` : m}:${two(c)}${withFrames ? `.${two(frame)}` : ""}`;
}
