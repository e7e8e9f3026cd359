import type { Group } from "three";
import {
  arc,
  type Builder,
  box,
  cone,
  cord,
  dull,
  floor,
  type LabelSpec,
  lathe,
  MODEL_COLORS,
  material,
  type Pair,
  rectangle,
  rod,
  sides,
  slab,
  sphere,
  type Triple,
  turned,
  water,
} from "../kit.ts";
import { ground, people, person } from "../scenery.ts";

/** Battlements cut in steps, along an edge. */
function teeth(face: Group, count: number, wide: number, at: Pair, of: ReturnType<typeof dull>, size = 1): void {
  for (let tooth = 0; tooth < count; tooth++) {
    const x = ((tooth + 0.5) / count - 0.5) * wide;
    const steps: Pair[] = [
      [-0.06, 0],
      [0.06, 0],
      [0.06, 0.05],
      [0.035, 0.05],
      [0.035, 0.1],
      [0.012, 0.1],
      [0.012, 0.15],
      [-0.012, 0.15],
      [-0.012, 0.1],
      [-0.035, 0.1],
      [-0.035, 0.05],
      [-0.06, 0.05],
    ];
    face.add(
      slab(
        steps.map(([a, b]) => [a * size, b * size] as const),
        0.05,
        of,
        [x, at[0], at[1] - 0.05],
      ),
    );
  }
}

/** A pointed horseshoe. */
const keel = (half: number, tall: number): Pair[] => [
  [-half * 0.85, 0],
  ...arc([0, tall * 0.5], half, [Math.PI + 0.45, Math.PI / 2 + 0.3], 8, tall * 0.42),
  [0, tall],
  ...arc([0, tall * 0.5], half, [Math.PI / 2 - 0.3, -0.45], 8, tall * 0.42),
  [half * 0.85, 0],
];

/** A square tower whose sides carry a net of brick. */
function almohad(group: Group): readonly LabelSpec[] {
  const [brick, net, pale, hollow] = [dull("#b87850"), dull("#e0b68c"), dull("#e6cfa5"), dull("#3a261b")];
  const gilt = material(MODEL_COLORS.gilt, { metalness: 0.75, roughness: 0.25, emissive: "#2a1c06" });
  const [wide, tall] = [1.06, 2.75];
  group.add(
    box(wide + 0.14, 0.16, wide + 0.14, dull("#a39a86"), 0, 0.08, 0),
    box(wide, tall, wide, brick, 0, tall / 2 + 0.1, 0),
  );
  sides(group, 4, (face, side) => {
    const z = wide / 2;
    for (const x of [-0.46, 0.46]) face.add(box(0.07, tall - 0.5, 0.03, pale, x, tall / 2 + 0.15, z));
    // Four strips lean one way and four the other: where they cross, diamonds are left.
    const [low, high, half] = [1.32, 2.5, 0.4];
    for (let strip = 0; strip < 4; strip++)
      for (const lean of [-1, 1]) {
        const from = -half + (strip * 2 * half) / 4 + half / 4;
        const points: Triple[] = Array.from({ length: 13 }, (_, step) => {
          const up = step / 12;
          const far = from + lean * up * 1.6 + 4 * half;
          // At the edge it turns back.
          const across = Math.abs(((far + half) % (4 * half)) - 2 * half) - half;
          return [across, low + (high - low) * up, z + 0.012];
        });
        face.add(cord(points, 0.019, net, 48, 5));
      }
    face.add(box(0.92, 0.05, 0.05, pale, 0, low - 0.04, z), box(0.92, 0.05, 0.05, pale, 0, high + 0.04, z));
    for (const up of side % 2 ? [0.35, 0.85] : [0.3, 0.8])
      face.add(
        slab(keel(0.13, 0.4), 0.03, pale, [0, up, z - 0.005]),
        slab(keel(0.09, 0.33), 0.035, hollow, [0, up, z]),
      );
    for (const x of [-0.27, 0.27])
      face.add(
        slab(keel(0.07, 0.24), 0.03, pale, [x, 0.9, z - 0.01]),
        slab(keel(0.05, 0.2), 0.03, hollow, [x, 0.9, z]),
      );
    // A band of green tiles under the edge.
    for (let tile = 0; tile < 12; tile++)
      face.add(box(0.07, 0.09, 0.03, dull(tile % 2 ? "#3f8a7a" : "#e8e0c8"), -0.45 + 0.082 * tile, 2.68, z));
    teeth(face, 7, 1.02, [tall + 0.1, z], pale);
    face.add(
      slab(keel(0.1, 0.34), 0.03, pale, [0, tall + 0.16, 0.275]),
      slab(keel(0.07, 0.28), 0.035, hollow, [0, tall + 0.16, 0.28]),
    );
    teeth(face, 4, 0.54, [tall + 0.72, 0.29], pale, 0.8);
  });
  group.add(
    box(0.58, 0.62, 0.58, brick, 0, tall + 0.41, 0),
    lathe(
      [
        [0.22, 0],
        [0.22, 0.06],
        [0.2, 0.16],
        [0.11, 0.25],
        [0.001, 0.28],
      ],
      pale,
      [0, tall + 0.72, 0],
      18,
    ),
    rod([0, tall + 0.95, 0], [0, tall + 1.52, 0], 0.014, gilt),
  );
  for (const [up, size] of [
    [1.09, 0.085],
    [1.25, 0.065],
    [1.38, 0.045],
  ] as const)
    group.add(sphere(size, gilt, [0, tall + up, 0], [16, 12]));
  people(group, 0.22, 0, [
    [0.2, 1.05, 1],
    [-0.5, 1.1, 4],
    [1, 0.6, 0],
  ]);
  group.add(ground(1.7));
  return [
    { text: "a net of brick, as in Seville", pos: [0.3, 1.95, 0.55] },
    { text: "ramps lead up inside", pos: [0, 0.5, 0.56] },
    { text: "the call to prayer came from here", pos: [0.1, tall + 0.4, 0.3] },
    { text: "balls of gilded copper", pos: [0, tall + 1.25, 0] },
  ];
}

/** A pavilion over a basin for washing: arches that cross, and a dome with ribs. */
function almoravid(group: Group): readonly LabelSpec[] {
  const [plaster, pale, shade, stone] = [dull("#d9b48a"), dull("#e8cfa8"), dull("#4a3323"), dull("#b79a75")];
  const [wide, low] = [2.1, 1.35];
  // Below it is open on each side, through two arches.
  sides(group, 4, (face, side) => {
    const z = wide / 2;
    const openings = side % 2 ? [0] : [-0.47, 0.47];
    const holes = openings.map((x) => keel(side % 2 ? 0.42 : 0.32, 0.98).map(([a, b]) => [a + x, b + 0.012] as const));
    face.add(
      slab(
        [
          [-wide / 2, 0],
          [wide / 2, 0],
          [wide / 2, low],
          [-wide / 2, low],
        ],
        0.16,
        plaster,
        [0, 0, z - 0.16],
        holes,
      ),
    );
    for (const hole of holes)
      face.add(
        cord(
          hole.map(([a, b]): Triple => [a, b, z]),
          0.022,
          pale,
          60,
          5,
        ),
      );
    face.add(box(wide + 0.1, 0.07, 0.1, pale, 0, low + 0.02, z));
    teeth(face, 11, wide, [low + 0.05, z + 0.03], pale, 1.25);
    // Above, a row of small windows whose arches run through each other.
    const [half, up, out] = [0.72, low + 0.08, 0.72];
    const post = (x: number) => rod([x, up + 0.08, out + 0.01], [x, up + 0.28, out + 0.01], 0.016, pale, 6);
    face.add(box(2 * half, 0.58, 0.06, plaster, 0, up + 0.29, out - 0.03));
    for (let window = 0; window < 5; window++) {
      const x = -0.54 + 0.27 * window;
      face.add(slab(keel(0.072, 0.33), 0.012, shade, [x, up + 0.08, out]));
      face.add(
        cord(
          arc([x, up + 0.24], 0.2, [0.05, Math.PI - 0.05], 10).map(
            ([a, b]): Triple => [Math.max(-half, Math.min(half, a)), b, out + 0.01],
          ),
          0.016,
          pale,
          18,
          5,
        ),
        post(x - 0.135),
      );
    }
    face.add(post(0.675), box(2 * half + 0.1, 0.06, 0.1, pale, 0, up + 0.6, out));
    teeth(face, 9, 2 * half, [up + 0.63, out + 0.02], pale);
  });
  group.add(floor(rectangle(wide, wide), 0.06, stone, [0, low - 0.04, 0], [rectangle(1.36, 1.36)]));
  // The dome: ribs that cross below, and above them rows of zigzags.
  const foot = low + 0.7;
  const dome = (at: number): Pair => [0.62 * Math.cos(at * 1.5) ** 0.85, foot + 0.72 * Math.sin(at * 1.5)];
  group.add(
    lathe(
      Array.from({ length: 14 }, (_, at) => dome(at / 13.01)),
      plaster,
      [],
      40,
    ),
    lathe(
      [
        [0.68, -0.02],
        [0.68, 0.05],
        [0.62, 0.05],
      ],
      pale,
      [0, foot - 0.02, 0],
      40,
    ),
  );
  const on = (angle: number, at: number): Triple => {
    const [radius, y] = dome(at);
    return [(radius + 0.012) * Math.sin(angle), y, (radius + 0.012) * Math.cos(angle)];
  };
  for (let rib = 0; rib < 8; rib++) {
    const from = (rib / 8) * 2 * Math.PI;
    const reach = Math.PI / 4;
    group.add(
      cord(
        Array.from({ length: 11 }, (_, step) =>
          on(from + reach * (step / 5 - 1), 0.48 * Math.sin((step / 10) * Math.PI) ** 0.75),
        ),
        0.024,
        pale,
        30,
        5,
      ),
    );
  }
  for (const [low2, high] of [
    [0.53, 0.62],
    [0.64, 0.73],
    [0.75, 0.84],
  ] as const)
    group.add(
      cord(
        Array.from({ length: 33 }, (_, step) => on((step / 32) * 2 * Math.PI, step % 2 ? high : low2)),
        0.017,
        pale,
        96,
        5,
      ),
    );
  group.add(
    cone(0.05, 0.14, pale, [0, foot + 0.77, 0], 8),
    box(1.5, 0.02, 1.5, water(1), 0, 0.05, 0),
    box(2.5, 0.06, 2.5, stone),
    ground(2.05),
  );
  for (const x of [-0.78, 0.78])
    group.add(box(0.08, 0.1, 1.64, stone, x, 0.06, 0), turned(box(0.08, 0.1, 1.64, stone, 0, 0.06, x), 0, Math.PI / 2));
  group.add(person([-0.4, 0.02, 1.5], 0.46, 1), person([1.45, 0.02, 0.5], 0.46, 4));
  return [
    { text: "arches that run through each other", pos: [0.4, low + 0.35, 0.74] },
    { text: "basin for washing", pos: [0.45, 0.1, 0.8] },
    { text: "dome with ribs and zigzags", pos: [0, foot + 0.6, 0.2] },
  ];
}

const minaret: Builder = (group, variant) => (variant === "almoravid" ? almoravid(group) : almohad(group));
export default minaret;
