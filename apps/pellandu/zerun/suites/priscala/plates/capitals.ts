import { Group, type Material } from "three";
import { cord, type Pair, rod, type Triple } from "./kit.ts";

/** Roman capitals as strokes, on a field 1 high. */
const LETTERS: Readonly<Record<string, readonly (readonly Pair[])[]>> = {
  A: [
    [
      [0, 0],
      [0.35, 1],
    ],
    [
      [0.35, 1],
      [0.7, 0],
    ],
    [
      [0.13, 0.35],
      [0.57, 0.35],
    ],
  ],
  C: [
    [
      [0.68, 0.86],
      [0.45, 1],
      [0.15, 0.88],
      [0.02, 0.5],
      [0.15, 0.12],
      [0.45, 0],
      [0.68, 0.14],
    ],
  ],
  E: [
    [
      [0, 0],
      [0, 1],
    ],
    [
      [0, 1],
      [0.45, 1],
    ],
    [
      [0, 0.52],
      [0.38, 0.52],
    ],
    [
      [0, 0],
      [0.45, 0],
    ],
  ],
  G: [
    [
      [0.68, 0.86],
      [0.45, 1],
      [0.15, 0.88],
      [0.02, 0.5],
      [0.15, 0.12],
      [0.45, 0],
      [0.68, 0.12],
    ],
    [
      [0.68, 0.12],
      [0.68, 0.45],
    ],
  ],
  I: [
    [
      [0, 0],
      [0, 1],
    ],
  ],
  L: [
    [
      [0, 0],
      [0, 1],
    ],
    [
      [0, 0],
      [0.42, 0],
    ],
  ],
  M: [
    [
      [0, 0],
      [0.1, 1],
    ],
    [
      [0.1, 1],
      [0.42, 0],
    ],
    [
      [0.42, 0],
      [0.74, 1],
    ],
    [
      [0.74, 1],
      [0.84, 0],
    ],
  ],
  N: [
    [
      [0, 0],
      [0, 1],
    ],
    [
      [0, 1],
      [0.6, 0],
    ],
    [
      [0.6, 0],
      [0.6, 1],
    ],
  ],
  O: [
    [
      [0.38, 1],
      [0.1, 0.85],
      [0.02, 0.5],
      [0.1, 0.15],
      [0.38, 0],
      [0.66, 0.15],
      [0.74, 0.5],
      [0.66, 0.85],
      [0.38, 1],
    ],
  ],
  P: [
    [
      [0, 0],
      [0, 1],
    ],
    [
      [0, 1],
      [0.33, 0.97],
      [0.42, 0.76],
      [0.3, 0.54],
      [0, 0.5],
    ],
  ],
  R: [
    [
      [0, 0],
      [0, 1],
    ],
    [
      [0, 1],
      [0.33, 0.97],
      [0.42, 0.76],
      [0.3, 0.54],
      [0, 0.5],
    ],
    [
      [0.22, 0.5],
      [0.55, 0],
    ],
  ],
  S: [
    [
      [0.44, 0.88],
      [0.24, 1],
      [0.04, 0.84],
      [0.1, 0.62],
      [0.36, 0.42],
      [0.44, 0.2],
      [0.24, 0],
      [0, 0.13],
    ],
  ],
  T: [
    [
      [0.3, 0],
      [0.3, 1],
    ],
    [
      [0, 1],
      [0.6, 1],
    ],
  ],
  V: [
    [
      [0, 1],
      [0.33, 0],
    ],
    [
      [0.33, 0],
      [0.66, 1],
    ],
  ],
};

/** A line of an inscription, its middle at the place. Between words stands a dot. */
export function inscription(text: string, tall: number, of: Material, [x, y, z]: Triple): Group {
  const line = new Group();
  let far = 0;
  for (const letter of text) {
    const strokes = LETTERS[letter];
    if (!strokes) {
      line.add(rod([far, 0.5, -0.02], [far, 0.5, 0.02], 0.05, of, 5));
      far += 0.26;
      continue;
    }
    let wide = 0;
    for (const stroke of strokes) {
      const points = stroke.map(([a, b]): Triple => [far + a, b, 0]);
      line.add(
        points.length > 2 ? cord(points, 0.055, of, 2 * points.length, 4) : rod(points[0]!, points[1]!, 0.055, of, 4),
      );
      wide = Math.max(wide, ...stroke.map(([a]) => a));
    }
    far += wide + 0.24;
  }
  for (const part of line.children) part.position.x -= far / 2;
  line.scale.set(tall, tall, tall * 0.4);
  line.position.set(x, y, z);
  return line;
}
