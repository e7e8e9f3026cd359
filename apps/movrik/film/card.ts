import type { CardClip } from "./film.ts";
import type { Pen } from "./title.ts";

export type Card = Partial<Pick<CardClip, "c1" | "c2" | "gradient" | "angle">>;

/** Fills the frame with one color, or with the way from one to another. */
export function drawCard(
  pen: Pen,
  { c1 = "#17150f", c2 = c1, gradient, angle = 135 }: Card,
  W: number,
  H: number,
): void {
  pen.fillStyle = c1;
  if (gradient) {
    const turn = (angle * Math.PI) / 180;
    const half = Math.hypot(W, H) / 2;
    const [dx, dy] = [Math.cos(turn) * half, Math.sin(turn) * half];
    const way = pen.createLinearGradient(W / 2 - dx, H / 2 - dy, W / 2 + dx, H / 2 + dy);
    way.addColorStop(0, c1);
    way.addColorStop(1, c2);
    pen.fillStyle = way;
  }
  pen.fillRect(0, 0, W, H);
}
