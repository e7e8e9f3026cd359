import type { FigureData } from "#content/book/figures.ts";
import { INK } from "./kit/ink.ts";

interface Plant {
  x: number;
  /** Where it comes out of the ground. */
  y: number;
  height: number;
  /** The color of its leaves. */
  green: string;
  isRipe: boolean;
  /** How far the wind bends its top, in pixels. */
  sway: number;
}
type Draw = (ctx: CanvasRenderingContext2D, plant: Plant) => void;

const dot = (ctx: CanvasRenderingContext2D, x: number, y: number, wide: number, high: number, color: string) => {
  ctx.fillStyle = color;
  ctx.beginPath();
  ctx.ellipse(x, y, wide, high, 0, 0, 7);
  ctx.fill();
};

const maize: Draw = (ctx, { x, y, height, green, isRipe, sway }) => {
  ctx.strokeStyle = green;
  ctx.lineWidth = 2.4;
  ctx.beginPath();
  ctx.moveTo(x, y);
  ctx.quadraticCurveTo(x, y - height / 2, x + sway, y - height);
  ctx.stroke();
  ctx.lineWidth = 1.8;
  ctx.beginPath();
  for (const [side, up] of [
    [-1, 0.25],
    [1, 0.42],
    [-1, 0.62],
    [1, 0.8],
  ] as const) {
    const foot = y - height * up;
    const bent = x + sway * up;
    ctx.moveTo(bent, foot);
    ctx.quadraticCurveTo(bent + side * height * 0.16, foot - height * 0.26, bent + side * height * 0.32, foot);
  }
  ctx.stroke();
  if (!isRipe) return;
  dot(ctx, x + 3.5 + sway / 2, y - height * 0.55, 2.6, 6, INK.accent);
  dot(ctx, x + sway, y - height - 2, 1.4, 4, INK.highlight);
};

/** Beans climb the corn, and squash covers the ground. */
const sisters: Draw = (ctx, plant) => {
  const { x, y, height, green, isRipe } = plant;
  for (const side of [-1, 1]) dot(ctx, x + side * height * 0.24, y - 2, height * 0.17, height * 0.09, green);
  maize(ctx, plant);
  for (let bean = 1; bean < 5; bean++)
    dot(ctx, x + (bean % 2 ? 2.4 : -2.4), y - height * 0.19 * bean, 2.2, 1.6, "#4f9a6c");
  if (isRipe) dot(ctx, x - height * 0.2, y - 3, 4.4, 3.4, INK.warm);
};

/** What is eaten grows in the ground. */
const manioc: Draw = (ctx, { x, y, height, green, isRipe, sway }) => {
  const top = y - height * 0.66;
  ctx.strokeStyle = "#8a6a48";
  ctx.lineWidth = 1.8;
  ctx.beginPath();
  ctx.moveTo(x, y);
  ctx.lineTo(x + sway, top);
  ctx.stroke();
  ctx.strokeStyle = green;
  ctx.lineWidth = 2.2;
  ctx.beginPath();
  for (let leaf = -2; leaf <= 2; leaf++) {
    const angle = leaf * 0.62 - Math.PI / 2;
    ctx.moveTo(x + sway, top);
    ctx.lineTo(x + sway + Math.cos(angle) * height * 0.36, top + Math.sin(angle) * height * 0.36);
  }
  ctx.stroke();
  if (isRipe) for (const side of [-1, 0, 1]) dot(ctx, x + side * 5, y + 4, 2, 4.6, "#d8b98a");
};

export const PLANTS: Readonly<Record<FigureData["cropfield"]["plant"], Draw>> = { maize, sisters, manioc };
