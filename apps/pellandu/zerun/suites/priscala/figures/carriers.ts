import type { Carrier } from "#content/book/figures.ts";
import { INK, tint } from "./kit/ink.ts";

/** Draws what carries the goods, about 40 pixels long, its feet or its waterline at 0, 0. It faces right. */
export const CARRIERS: Readonly<Record<Carrier, (ctx: CanvasRenderingContext2D, isLoaded: boolean) => void>> = {
  ship(ctx, isLoaded) {
    hull(ctx, isLoaded);
    line(ctx, INK.text, [2, -5], [2, -38]);
    ctx.fillStyle = INK.text;
    ctx.beginPath();
    ctx.moveTo(-12, -35);
    ctx.lineTo(15, -35);
    ctx.quadraticCurveTo(23, -24, 13, -13);
    ctx.lineTo(-11, -13);
    ctx.quadraticCurveTo(-2, -24, -12, -35);
    ctx.fill();
  },
  /** Its sails are mats between battens. */
  junk(ctx, isLoaded) {
    hull(ctx, isLoaded);
    for (const [x, high] of [
      [-13, 26],
      [5, 36],
    ] as const) {
      line(ctx, INK.text, [x, -5], [x, -high - 4]);
      ctx.fillStyle = "#d8b98a";
      ctx.beginPath();
      ctx.moveTo(x - 6, -9);
      ctx.lineTo(x - 6, 2 - high);
      ctx.lineTo(x + 8, -high - 2);
      ctx.lineTo(x + 12, -9);
      ctx.fill();
      for (let batten = 1; batten < 4; batten++) {
        const y = -9 - (batten * (high - 9)) / 4;
        line(ctx, "#7a5a34", [x - 6, y], [x + 12 - batten, y - 1], 1);
      }
    }
  },
  canoe(ctx, isLoaded) {
    if (isLoaded) load(ctx, 4, -5);
    ctx.fillStyle = "#9a6a3c";
    ctx.beginPath();
    ctx.moveTo(-30, -8);
    ctx.quadraticCurveTo(0, 14, 30, -8);
    ctx.quadraticCurveTo(0, 1, -30, -8);
    ctx.fill();
    ctx.fillStyle = INK.text;
    ctx.fillRect(-18, -22, 5, 19);
    ctx.beginPath();
    ctx.arc(-15.5, -26, 3.8, 0, 7);
    ctx.fill();
    line(ctx, INK.text, [-6, -36], [-21, 8]);
  },
  camel(ctx, isLoaded) {
    for (const x of [-13, -8, 8, 13]) line(ctx, "#c49a62", [x, -14], [x + 1, 0], 3);
    ctx.fillStyle = "#c49a62";
    ctx.beginPath();
    ctx.moveTo(-17, -12);
    ctx.quadraticCurveTo(-18, -23, -8, -24);
    ctx.quadraticCurveTo(-1, -36, 6, -24);
    ctx.quadraticCurveTo(14, -22, 18, -26);
    ctx.quadraticCurveTo(22, -30, 22, -39);
    ctx.lineTo(32, -38);
    ctx.lineTo(31, -34);
    ctx.lineTo(26, -33);
    ctx.quadraticCurveTo(26, -18, 16, -12);
    ctx.fill();
    if (isLoaded) load(ctx, -1, -21);
  },
};

function hull(ctx: CanvasRenderingContext2D, isLoaded: boolean) {
  if (isLoaded) load(ctx, -6, -7);
  ctx.fillStyle = "#9a6a3c";
  ctx.beginPath();
  ctx.moveTo(-24, -10);
  ctx.quadraticCurveTo(-18, 5, 0, 5);
  ctx.quadraticCurveTo(18, 5, 25, -12);
  ctx.quadraticCurveTo(14, -5, 0, -5);
  ctx.quadraticCurveTo(-14, -5, -24, -10);
  ctx.fill();
}

function line(
  ctx: CanvasRenderingContext2D,
  color: string,
  from: readonly [number, number],
  to: readonly [number, number],
  width = 2,
) {
  ctx.strokeStyle = color;
  ctx.lineWidth = width;
  ctx.beginPath();
  ctx.moveTo(...from);
  ctx.lineTo(...to);
  ctx.stroke();
}

function load(ctx: CanvasRenderingContext2D, x: number, y: number) {
  ctx.fillStyle = INK.accent;
  ctx.strokeStyle = tint("shadow", 0.8);
  ctx.lineWidth = 1.5;
  ctx.beginPath();
  ctx.roundRect(x - 10, y - 9, 20, 13, 4);
  ctx.fill();
  ctx.stroke();
}
