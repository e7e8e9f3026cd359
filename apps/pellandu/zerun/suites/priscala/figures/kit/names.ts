import { type Drawing, fontOf, type Lettering } from "./drawing.ts";

export interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface Placed {
  /** The line's left end and its feet. */
  x: number;
  y: number;
}

const overlap = (a: Box, b: Box) =>
  Math.max(0, Math.min(a.x + a.width, b.x + b.width) - Math.max(a.x, b.x)) *
  Math.max(0, Math.min(a.y + a.height, b.y + b.height) - Math.max(a.y, b.y));

/** Sides of a point where its name can stand, the best one first. */
const SIDES = [
  [1, -0.7],
  [1, 0.7],
  [-1, -0.7],
  [-1, 0.7],
  [0, -1.5],
  [0, 1.5],
  [1, 0],
  [-1, 0],
] as const;

/**
 * Finds each name a place beside its point where it covers no other name and no point, and stays on the paper. `taken` is
 * what already lies there, and gets what is added.
 */
export function placeNames(
  drawing: Drawing,
  things: readonly { name: string; at: readonly [x: number, y: number] }[],
  lettering: Lettering,
  { gap = 9, taken = [] as Box[] } = {},
): Placed[] {
  const { ctx, W, H } = drawing;
  ctx.font = fontOf(drawing, lettering);
  const height = heightOf(drawing, lettering);
  taken.push(...things.map(({ at: [x, y] }) => ({ x: x - 6, y: y - 6, width: 12, height: 12 })));
  const paper = { x: 4, y: 4, width: W - 8, height: H - 8 };
  const names: Box[] = [];
  // The second time each makes room for those that came after it.
  for (const _round of [1, 2])
    for (const [
      at,
      {
        name,
        at: [x, y],
      },
    ] of things.entries()) {
      const { width } = ctx.measureText(name);
      const others = [...taken, ...names.filter((_, other) => other !== at)];
      const boxes = SIDES.map(([side, up]) => ({
        x: x + side * gap + ((side - 1) / 2) * width,
        y: y + up * (height * 0.5 + 3) - height / 2,
        width,
        height,
      }));
      const costs = boxes.map(
        (box) =>
          others.reduce((sum, other) => sum + overlap(box, other), 0) + 4 * (width * height - overlap(box, paper)),
      );
      names[at] = boxes[costs.indexOf(Math.min(...costs))]!;
    }
  taken.push(...names);
  return names.map(({ x, y }) => ({ x, y: y + height * 0.78 }));
}

const heightOf = ({ letters }: Drawing, { size = 12 }: Lettering) => size * letters * 1.25;

/** Where along a line its name can stand, as parts of it, the best place first. */
const ALONG = [0.5, 0.42, 0.58, 0.34, 0.66, 0.26, 0.74];

/** Finds a line's name a free place on it, or none. */
export function placeOnLine(
  drawing: Drawing,
  name: string,
  [from, to]: readonly [from: readonly [number, number], to: readonly [number, number]],
  lettering: Lettering,
  taken: Box[],
): Placed | undefined {
  const { ctx, W, H } = drawing;
  ctx.font = fontOf(drawing, lettering);
  const { width } = ctx.measureText(name);
  const height = heightOf(drawing, lettering);
  for (const share of ALONG)
    for (const up of [0, -0.8, 0.8]) {
      const x = from[0] + (to[0] - from[0]) * share - width / 2;
      const y = from[1] + (to[1] - from[1]) * share + (up - 0.5) * height;
      const box = { x, y, width, height };
      const isFree = taken.every((other) => !overlap(box, other));
      if (!isFree || x < 4 || y < 4 || x + width > W - 4 || y + height > H - 4) continue;
      taken.push(box);
      return { x, y: y + height * 0.78 };
    }
  return;
}

/** Puts names over points of an axis in as few rows as they need: each in the first where it is free, centered if it can. */
export function stackNames(
  drawing: Drawing,
  things: readonly { name: string; x: number }[],
  lettering: Lettering,
): { x: number; row: number }[] {
  const { ctx, W } = drawing;
  ctx.font = fontOf(drawing, lettering);
  const rows: { x: number; width: number }[][] = [];
  return things.map(({ name, x: over }) => {
    const width = ctx.measureText(name).width + 10;
    const x = Math.max(4, Math.min(W - width - 4, over - width / 2));
    const isFree = (row: (typeof rows)[number]) =>
      row.every((other) => x >= other.x + other.width || other.x >= x + width);
    let row = rows.findIndex(isFree);
    if (row < 0) row = rows.push([]) - 1;
    rows[row]!.push({ x, width });
    return { x: x + width / 2, row };
  });
}
