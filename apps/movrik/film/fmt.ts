import { FPS } from "./film.ts";

const two = (value: number) => String(value).padStart(2, "0");

/** "1:15", "1:02:05"; with frames "1:15.15". */
export function fmt(seconds: number, withFrames = false): string {
  const s = Number.isFinite(seconds) && seconds > 0 ? seconds : 0;
  const [h, m, c] = [Math.floor(s / 3600), Math.floor((s % 3600) / 60), Math.floor(s % 60)];
  // A frame's own time lies a hair below it as often as above.
  const frame = Math.min(FPS - 1, Math.floor((s % 1) * FPS + 0.0001));
  return `${h ? `${h}:${two(m)}` : m}:${two(c)}${withFrames ? `.${two(frame)}` : ""}`;
}
