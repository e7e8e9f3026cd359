import { Group, type Material, type Mesh } from "three";
import { cord, cylinder, type Pair, sheet, type Triple, water } from "./kit.ts";

/** A hull along x, its bow towards +x: what it measures at each place from stern (0) to bow (1). */
export interface Hull {
  /** Where stern and bow are. */
  ends: Pair;
  /** Half its breadth at the rail. */
  breadth(along: number): number;
  keel(along: number): number;
  rail(along: number): number;
  /** How round its sides are: 1 is a straight V. */
  round?: number;
}

/** A point of the outside: from the keel (0) to the rail (1), on the left side (−1) or the right one. */
export function onHull(
  { ends, breadth, keel, rail, round = 2.1 }: Hull,
  along: number,
  up: number,
  side: number,
): Triple {
  const [low, high] = [keel(along), rail(along)];
  return [ends[0] + (ends[1] - ends[0]) * along, low + (high - low) * up ** round, side * breadth(along) * up ** 0.8];
}

/** Planks from rail to rail, a deck, and the lines of the seams. */
export function hull(
  shape: Hull,
  planks: Material,
  deck: Material,
  seam: Material,
  { seams = [0.45, 0.62, 0.78], below = 0.1, rim = 0.028 } = {},
): Group {
  const built = new Group();
  const skin = sheet(
    (across, along) => onHull(shape, along, Math.abs(2 * across - 1), across < 0.5 ? -1 : 1),
    [18, 44],
    planks,
  );
  const boards = sheet(
    (across, along) => {
      const [x, y, z] = onHull(shape, along, 0.97, 1);
      return [x, y - below, (2 * across - 1) * z];
    },
    [4, 30],
    deck,
  );
  built.add(skin, boards);
  for (const side of [-1, 1])
    for (const up of [...seams, 1])
      built.add(
        cord(
          Array.from({ length: 13 }, (_, at) => onHull(shape, at / 12, up, side)),
          up === 1 ? rim : 0.009,
          up === 1 ? deck : seam,
          40,
          up === 1 ? 6 : 4,
        ),
      );
  return built;
}

/** A sail filled by the wind: four corners, from the upper left one round, and how far it bellies out. */
export function sail([a, b, c, d]: readonly [Triple, Triple, Triple, Triple], belly: Triple, of: Material): Mesh {
  return sheet(
    (across, along) => {
      const full = Math.sin(Math.PI * across) ** 0.7 * Math.sin(Math.PI * Math.min(1, along * 0.85 + 0.12)) ** 0.7;
      return [0, 1, 2].map((axis) => {
        const upper = a[axis]! + (b[axis]! - a[axis]!) * across;
        const lower = d[axis]! + (c[axis]! - d[axis]!) * across;
        return upper + (lower - upper) * along + belly[axis]! * full;
      }) as unknown as Triple;
    },
    [10, 12],
    of,
  );
}

/** The water around a boat, longer than wide, with the waves that it leaves. */
export function sea(long: number, wide: number, foam: Material): Group {
  const around = new Group();
  const sheetOf = cylinder(1, 1, 0.05, water(0.72), [0, -0.025, 0], 60);
  sheetOf.scale.set(long, 1, wide);
  around.add(sheetOf);
  for (const side of [-1, 1])
    for (let wave = 0; wave < 3; wave++) {
      const from = long * (0.55 - 0.42 * wave);
      const out = wide * (0.2 + 0.14 * wave);
      around.add(
        cord(
          [
            [from, 0.004, side * out],
            [from - 0.35, 0.004, side * (out + 0.1)],
            [from - 0.75, 0.004, side * (out + 0.17)],
          ],
          0.012,
          foam,
          10,
          4,
        ),
      );
    }
  return around;
}
