import { Group } from "three";
import { type Builder, chance, cord, dull, type Pair, sheet, slab, smooth, sphere, type Triple } from "../kit.ts";

const FACE = 0.62;
const COW: readonly Pair[] = [
  [-0.47, 0.08],
  [-0.46, 0.2],
  [-0.3, 0.215],
  [-0.05, 0.19],
  [0.2, 0.21],
  [0.33, 0.27],
  [0.42, 0.31],
  [0.5, 0.29],
  [0.6, 0.17],
  [0.585, 0.13],
  [0.49, 0.175],
  [0.4, 0.13],
  [0.33, 0.01],
  [0.12, -0.06],
  [-0.12, -0.075],
  [-0.36, -0.03],
];
const LEGS: readonly (readonly Pair[])[] = [
  [
    [-0.44, 0.1],
    [-0.3, 0.04],
    [-0.37, -0.14],
    [-0.36, -0.32],
    [-0.41, -0.32],
    [-0.42, -0.14],
  ],
  [
    [-0.33, 0.05],
    [-0.2, 0],
    [-0.27, -0.15],
    [-0.24, -0.31],
    [-0.29, -0.31],
    [-0.32, -0.15],
  ],
  [
    [0.17, 0.05],
    [0.31, 0.05],
    [0.25, -0.13],
    [0.28, -0.32],
    [0.235, -0.32],
    [0.2, -0.13],
  ],
  [
    [0.07, 0],
    [0.18, 0],
    [0.135, -0.14],
    [0.15, -0.31],
    [0.105, -0.31],
    [0.085, -0.14],
  ],
];

/** A wall of rock where herders painted their cattle. */
const rockPanel: Builder = (group) => {
  const rock = dull("#d8ab7c", { side: 2 });
  const cliff = sheet(
    (across, along) => {
      const angle = across * 2 * Math.PI;
      const [c, s] = [Math.cos(angle), Math.sin(angle)];
      const up = Math.min(1, along / 0.86);
      const closing = Math.max(0, 1 - Math.max(0, along - 0.86) / 0.14) ** 0.5;
      const isFace = s > 0.6 && up < 0.93;
      const bumps =
        0.05 * Math.sin(7 * angle + 9 * up) +
        0.04 * Math.sin(15 * angle - 5 * up) +
        0.05 * Math.sin(23 * up + 2 * angle);
      const wide = (2.05 + (isFace ? 0 : bumps)) * closing;
      // The top leans out over the pictures and has kept the rain away.
      const over = s > 0 ? 0.9 * Math.max(0, up - 0.9) : 0;
      const deep = (FACE - 0.012 + over + (isFace ? 0.15 * bumps : bumps)) * closing;
      return [
        wide * Math.sign(c) * Math.abs(c) ** 0.42,
        2.35 * up + 0.1 * (1 - closing) + 0.05 * Math.sin(5 * angle),
        deep * Math.sign(s) * Math.abs(s) ** 0.3,
      ];
    },
    [96, 44],
    rock,
  );
  // What it paints dark is the picture itself.
  cliff.userData.isSky = true;
  group.add(cliff);
  const [red, white, brown, dark] = [dull("#8f3a22"), dull("#eadcc0"), dull("#a5552e"), dull("#54221a")];
  const paint = (outline: readonly Pair[], of = red, near = 0) => slab(smooth(outline), 0.004, of, [0, 0, near]);
  const line = (points: readonly Pair[], wide: number, of = red) => {
    const drawn = cord(
      points.map(([x, y]): Triple => [x, y, 0]),
      wide,
      of,
      5 * points.length,
      5,
    );
    drawn.scale.z = 0.3;
    return drawn;
  };
  const cow = (x: number, y: number, size: number, body: typeof red, patch: typeof red, faces = 1) => {
    const drawn = new Group();
    drawn.add(paint(COW, body), ...LEGS.map((leg) => paint(leg, body)));
    drawn.add(
      line(
        [
          [0.46, 0.29],
          [0.42, 0.42],
          [0.5, 0.52],
        ],
        0.013,
        dark,
      ),
      line(
        [
          [0.5, 0.28],
          [0.56, 0.4],
          [0.66, 0.45],
        ],
        0.013,
        dark,
      ),
    );
    drawn.add(
      line(
        [
          [-0.46, 0.18],
          [-0.53, 0.05],
          [-0.5, -0.13],
        ],
        0.01,
        body,
      ),
    );
    drawn.add(
      paint(
        [
          [-0.3, 0.17],
          [-0.12, 0.16],
          [-0.08, 0.03],
          [-0.2, -0.02],
          [-0.33, 0.06],
        ],
        patch,
        0.003,
      ),
    );
    drawn.add(
      paint(
        [
          [0.06, 0.15],
          [0.24, 0.15],
          [0.22, 0.05],
          [0.1, 0.02],
        ],
        patch,
        0.003,
      ),
    );
    drawn.position.set(x, y, FACE);
    drawn.scale.set(size * faces, size, 1);
    return drawn;
  };
  group.add(
    cow(-0.9, 1.5, 0.95, red, white),
    cow(0.25, 1.62, 0.9, white, brown),
    cow(1.2, 1.42, 0.72, brown, white),
    cow(-0.2, 1.02, 0.85, brown, white),
    cow(0.95, 0.93, 0.42, white, red),
  );
  // Herders, one with a bow.
  const somebody = (x: number, y: number, faces: number, hasBow: boolean) => {
    const drawn = new Group();
    drawn.add(
      paint([
        [-0.035, 0.3],
        [0.035, 0.3],
        [0.045, 0.12],
        [0, 0.08],
        [-0.045, 0.12],
      ]),
      line(
        [
          [0, 0.12],
          [0.07, 0],
          [0.05, -0.13],
        ],
        0.017,
      ),
      line(
        [
          [0, 0.12],
          [-0.06, 0],
          [-0.13, -0.11],
        ],
        0.017,
      ),
      line(
        [
          [0, 0.28],
          [0.09, 0.23],
          [0.17, 0.26],
        ],
        0.012,
      ),
      line(
        [
          [0, 0.28],
          [-0.07, 0.2],
          [0.01, 0.16],
        ],
        0.012,
      ),
    );
    const head = sphere(0.045, red, [0.01, 0.37, 0], [10, 8]);
    head.scale.z = 0.12;
    drawn.add(head);
    if (hasBow)
      drawn.add(
        line(
          [
            [0.12, 0.46],
            [0.22, 0.36],
            [0.22, 0.2],
            [0.12, 0.08],
          ],
          0.009,
          dark,
        ),
        line(
          [
            [0.12, 0.46],
            [0.12, 0.08],
          ],
          0.004,
          dark,
        ),
      );
    drawn.position.set(x, y, FACE);
    drawn.scale.set(faces, 1, 1);
    return drawn;
  };
  group.add(
    somebody(-1.35, 0.62, 1, true),
    somebody(-0.98, 0.55, 1, false),
    somebody(0.52, 0.5, -1, false),
    somebody(1.32, 0.52, -1, true),
  );
  const ledge = dull("#a07a52");
  for (let stone = 0; stone < 16; stone++) {
    const [x, z] = [-2 + 0.27 * stone, 0.85 + 0.35 * chance(stone)];
    const fallen = sphere(0.14 + 0.12 * chance(stone + 4), ledge, [x, 0.03, z], [7, 5]);
    fallen.scale.y = 0.6;
    group.add(fallen);
  }
  const sand = sphere(1, dull("#cfa671"), [0, -0.02, 0.2], [40, 10]);
  sand.scale.set(2.6, 0.1, 1.5);
  group.add(sand);
  return [
    { text: "cattle with painted patches", pos: [-0.9, 1.55, FACE] },
    { text: "herders with bows", pos: [-1.25, 0.75, FACE] },
    { text: "overhang that keeps off the rain", pos: [0.4, 2.35, FACE + 0.2] },
  ];
};
export default rockPanel;
