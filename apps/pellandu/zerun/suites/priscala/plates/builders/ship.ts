import type { Group } from "three";
import {
  type Builder,
  battered,
  box,
  cone,
  cord,
  cylinder,
  dull,
  type LabelSpec,
  MODEL_COLORS,
  material,
  ring,
  rod,
  slab,
  sphere,
  type Triple,
  turned,
} from "../kit.ts";
import { person } from "../scenery.ts";
import { type Hull, hull, onHull, sail, sea } from "../vessel.ts";

const timber = () => dull("#855a35", { side: 2 });
const dark = () => dull("#4e3319");
const cloth = (color: string = MODEL_COLORS.sailcloth) => dull(color, { side: 2 });

/** A war galley with a ram and two rows of oars. */
function galley(group: Group): readonly LabelSpec[] {
  const [wood, deck, seam, pale] = [timber(), dull("#a77b4c"), dark(), dull("#e9dfc8")];
  const shape: Hull = {
    ends: [-2.75, 2.55],
    breadth: (at) => 0.4 * Math.sin(Math.PI * (0.04 + 0.93 * at)) ** 0.55,
    keel: (at) => -0.14 + 0.5 * Math.max(0, 0.16 - at) ** 1.2 * 6 + 0.12 * Math.max(0, at - 0.92) * 8,
    rail: (at) => 0.46 + 1.3 * Math.max(0, 0.2 - at) ** 1.6 * 5 + 0.55 * Math.max(0, at - 0.86) ** 1.3 * 5,
  };
  group.add(hull(shape, wood, deck, seam));
  // The stern post curls forward over the helmsman; the bow has eyes, to find its way.
  group.add(
    cord(
      [
        [-2.72, 0.6, 0],
        [-2.95, 1, 0],
        [-2.95, 1.4, 0],
        [-2.7, 1.68, 0],
        [-2.4, 1.7, 0],
      ],
      0.05,
      wood,
      20,
      8,
    ),
  );
  for (const lean of [-0.09, 0.09])
    group.add(
      cord(
        [
          [-2.88, 1.2, 0],
          [-2.83, 1.5, lean],
          [-2.55, 1.78, lean],
          [-2.3, 1.86, lean],
        ],
        0.03,
        wood,
        14,
        6,
      ),
    );
  const bronze = material("#b98a3e", { metalness: 0.75, roughness: 0.35 });
  group.add(
    turned(battered([0.2, 0.16], [0.1, 0.1], 0.62, bronze, [2.38, 0.04, 0]), 0, 0, -Math.PI / 2),
    ...[-0.06, 0.01, 0.08].map((up) => box(0.34, 0.025, 0.24, bronze, 2.92, 0.04 + up, 0)),
    cord(
      [
        [2.45, 0.5, 0],
        [2.62, 0.82, 0],
        [2.55, 1.05, 0],
      ],
      0.045,
      wood,
      10,
      8,
    ),
  );
  for (const side of [-1, 1]) {
    const [x, y, z] = onHull(shape, 0.925, 0.86, side);
    const eye = sphere(0.085, pale, [x, y, z], [12, 8]);
    eye.scale.set(1.3, 0.8, 0.35);
    const pupil = sphere(0.04, dark(), [x, y, z + side * 0.025], [8, 6]);
    group.add(eye, pupil);
    for (let oar = -6; oar <= 6; oar++) {
      const lower = oar % 2;
      const from: Triple = [0.27 * oar - 0.1, lower ? 0.27 : 0.38, side * 0.36];
      const to: Triple = [0.27 * oar - 0.36, -0.02, side * (lower ? 1 : 1.16)];
      group.add(rod(from, to, 0.014, deck, 6));
      const blade = box(0.07, 0.02, 0.26, pale, to[0] - 0.02, to[1] + 0.015, to[2] + side * 0.06);
      group.add(turned(blade, side * 0.35, side * 0.28));
    }
    for (let shield = 0; shield < 9; shield++)
      group.add(
        turned(
          cylinder(
            0.085,
            0.085,
            0.02,
            shield % 2 ? bronze : dull("#9c3f2a"),
            [-1.2 + 0.3 * shield, 0.54, side * 0.41],
            14,
          ),
          Math.PI / 2,
        ),
      );
    group.add(rod([-2.15, 0.75, side * 0.34], [-2.5, -0.1, side * 0.55], 0.022, deck, 6));
  }
  const red = cloth("#a8432f");
  group.add(
    cylinder(0.035, 0.045, 2.15, seam, [0.15, 1.4, 0], 8),
    rod([0.18, 2.2, -0.95], [0.18, 2.2, 0.95], 0.028, seam),
    sail(
      [
        [0.2, 2.18, -0.9],
        [0.2, 2.18, 0.9],
        [0.32, 0.95, 0.78],
        [0.32, 0.95, -0.78],
      ],
      [0.42, 0, 0],
      cloth(),
    ),
    rod([0.15, 2.4, 0], [2.4, 0.75, 0], 0.007, seam, 4),
    rod([0.15, 2.4, 0], [-2.4, 0.95, 0], 0.007, seam, 4),
    sail(
      [
        [0.215, 2.06, -0.88],
        [0.215, 2.06, 0.88],
        [0.26, 1.82, 0.85],
        [0.26, 1.82, -0.85],
      ],
      [0.12, 0, 0],
      red,
    ),
    sea(3.3, 1.75, pale),
    person([-2.1, 0.5, 0], 0.42, 4),
    person([1.75, 0.42, 0], 0.42, 3),
  );
  return [
    { text: "bronze ram", pos: [2.95, 0.08, 0] },
    { text: "sail, oars, ram: from pictures", pos: [0.5, 1.7, 0.5] },
    { text: "two rows of oars", pos: [-0.9, 0.1, 0.95] },
    { text: "steering oars", pos: [-2.4, 0.2, 0.48] },
  ];
}

/** A big cargo ship whose sails are stiffened by battens. */
function junk(group: Group): readonly LabelSpec[] {
  const [wood, deck, seam] = [timber(), dull("#a9804f"), dark()];
  const shape: Hull = {
    ends: [-2.15, 2.05],
    breadth: (at) => 0.68 * Math.min(1, (0.55 + 2.2 * at) ** 0.7, (0.42 + 2.4 * (1 - at)) ** 0.8),
    keel: (at) => -0.25 + 2.2 * Math.max(0, 0.14 - at) + 1.15 * Math.max(0, at - 0.72) ** 1.25 * 3,
    rail: (at) => 0.55 + 1.5 * Math.max(0, 0.42 - at) ** 1.7 * 1.9 + 1.2 * Math.max(0, at - 0.7) ** 1.5 * 2.3,
    round: 1.7,
  };
  group.add(hull(shape, wood, deck, seam, { rim: 0.04 }));
  // Both ends are cut off flat: a wall of planks closes the stern, another one the bow.
  for (const [along, of] of [
    [0, dull("#7c3f2a")],
    [1, wood],
  ] as const) {
    const edge = Array.from({ length: 9 }, (_, at) => onHull(shape, along, at / 8, 1));
    const outline = [...edge, ...edge.toReversed().map(([x, y, z]) => [x, y, -z] as const)].map(
      ([, y, z]) => [z, y] as const,
    );
    group.add(turned(slab(outline, 0.04, of, [along ? 2.03 : -2.17, 0, 0]), 0, Math.PI / 2));
  }
  group.add(
    box(0.95, 0.34, 1.02, dull("#8a4a30"), -1.6, 1.03, 0),
    box(1.1, 0.05, 1.2, seam, -1.6, 1.23, 0),
    ...[-0.3, 0, 0.3].map((z) => box(0.02, 0.16, 0.18, dull(MODEL_COLORS.hollow), -1.12, 1.04, z)),
    box(0.5, 0.16, 0.5, deck, 0.35, 0.55, 0),
    box(0.42, 1, 0.07, seam, -2.36, 0.12, 0),
    rod([-2.25, 0.5, 0], [-2.1, 1.45, 0], 0.035, seam),
    sea(2.85, 1.65, dull("#e9dfc8")),
    person([-1.75, 1.25, 0.25], 0.36, 2),
    person([1.35, 0.62, -0.1], 0.36, 0),
    person([0.85, 0.52, 0.3], 0.36, 5),
  );
  // A lug sail is longer behind its mast than before it. The battens carry it like a fan.
  const masts = [
    { x: 1.12, tall: 1.95, wide: 0.92, foot: 0.85, turn: 0.5 },
    { x: -0.28, tall: 2.55, wide: 1.3, foot: 0.92, turn: 0.42 },
  ];
  for (const { x, tall, wide, foot, turn } of masts) {
    const panels = 7;
    const edges = (up: number) => {
      const [front, back] = [0.28 * wide, wide * (0.78 + 0.12 * Math.sin(up * 2.6))];
      const lift = 0.34 * up * up;
      return [front, -back, lift] as const;
    };
    const place = (far: number, up: number, lift: number): Triple => [
      x + far * Math.cos(turn),
      foot + (tall - 0.3) * up + lift * (far < 0 ? -far / wide : 0),
      0.06 - far * Math.sin(turn),
    ];
    const canvas = cloth("#b8693c");
    for (let panel = 0; panel < panels; panel++) {
      const [low, high] = [panel / panels, (panel + 1) / panels];
      const [a, b, l] = edges(high);
      const [c, d, k] = edges(low);
      group.add(
        sail([place(a, high, l), place(b, high, l), place(d, low, k), place(c, low, k)], [0.03, 0, 0.06], canvas),
      );
    }
    for (let batten = 0; batten <= panels; batten++) {
      const [a, b, lift] = edges(batten / panels);
      group.add(
        rod(
          place(a + 0.03, batten / panels, lift),
          place(b - 0.05, batten / panels, lift),
          batten % panels ? 0.014 : 0.026,
          dull("#e2c58a"),
          6,
        ),
      );
    }
    group.add(
      cylinder(0.035, 0.055, tall + 0.75, seam, [x, 0.45 + (tall + 0.75) / 2, 0], 8),
      cone(0.05, 0.2, dull("#c23d2c"), [x, tall + 1.3, 0], 6),
    );
  }
  return [
    { text: "sail with battens, from later ships", pos: [-0.6, 2.1, 0.4] },
    { text: "high stern with cabins, a guess", pos: [-1.6, 1.1, 0.55] },
    { text: "walls divide the hull inside", pos: [0.4, 0.2, 0.6] },
    { text: "rudder", pos: [-2.4, 0.1, 0] },
  ];
}

/** A boat of planks that are sewn together, under one three-cornered sail. */
function dhow(group: Group): readonly LabelSpec[] {
  const [wood, deck, seam, fiber] = [timber(), dull("#b48a58"), dark(), dull("#e6d3a3")];
  const shape: Hull = {
    ends: [-2.1, 2.35],
    breadth: (at) => 0.66 * Math.sin(Math.PI * (0.01 + 0.98 * at)) ** 0.62,
    keel: (at) => -0.22 + 1.9 * Math.max(0, 0.12 - at) + 1.35 * Math.max(0, at - 0.7) ** 1.1 * 1.9,
    rail: (at) => 0.5 + 1.1 * Math.max(0, 0.3 - at) ** 1.6 * 1.7 + 1.35 * Math.max(0, at - 0.62) ** 1.6 * 1.9,
  };
  group.add(hull(shape, wood, deck, seam, { seams: [0.5, 0.66, 0.8] }));
  for (const side of [-1, 1])
    for (const up of [0.66, 0.8, 0.92])
      for (let stitch = 0; stitch < 34; stitch++) {
        const along = 0.07 + 0.026 * stitch;
        const [x, y, z] = onHull(shape, along, up, side);
        group.add(turned(box(0.014, 0.065, 0.014, fiber, x, y, z * 1.012), side * 0.35));
      }
  const tall: Triple = [0.35, 2.75, 0];
  const [low, high, loose]: [Triple, Triple, Triple] = [
    [2.05, 0.98, 0.1],
    [-1.75, 3.75, 0.1],
    [-1.75, 1.02, 0.42],
  ];
  const canvas = sail([low, high, loose, [2, 0.96, 0.1]], [0.05, 0, 0.55], cloth());
  group.add(
    rod([-0.12, 0.3, 0], tall, 0.05, seam),
    rod(low, high, 0.034, deck),
    canvas,
    rod(tall, [-1.9, 0.75, 0.2], 0.007, seam, 4),
    rod(tall, [1, 0.55, -0.55], 0.007, seam, 4),
    rod(loose, [-1.85, 0.7, 0.1], 0.01, fiber, 4),
    cord(
      [
        [2.3, 0.85, 0],
        [2.55, 1.25, 0],
        [2.62, 1.45, 0],
      ],
      0.05,
      wood,
      8,
      8,
    ),
    rod([-1.9, 0.85, 0.4], [-2.25, -0.15, 0.42], 0.03, deck),
    box(0.24, 0.5, 0.04, deck, -2.2, 0.02, 0.42),
    sea(2.95, 1.6, dull("#e9dfc8")),
    person([-1.6, 0.5, -0.05], 0.38, 1),
    person([0.95, 0.35, -0.2], 0.38, 3),
  );
  for (let jar = 0; jar < 9; jar++) {
    const [x, z] = [-0.75 + 0.27 * (jar % 5) + (jar > 4 ? 0.12 : 0), jar > 4 ? 0.2 : -0.12];
    const pot = sphere(0.13, dull(jar % 2 ? "#5d7a55" : "#8c9a6a"), [x, 0.47, z], [10, 8]);
    pot.scale.y = 1.25;
    group.add(pot, turned(ring(0.055, 0.018, deck, [x, 0.63, z], 2 * Math.PI, [5, 10]), Math.PI / 2));
  }
  return [
    { text: "three-cornered sail, from later boats", pos: [-0.6, 2.2, 0.4] },
    { text: "planks sewn with cord", pos: [0.6, 0.35, 0.62] },
    { text: "jars packed with bowls", pos: [-0.3, 0.6, 0.1] },
    { text: "no nails", pos: [1.75, 0.45, 0.35] },
  ];
}

const ship: Builder = (group, variant = "punic") =>
  variant === "punic" ? galley(group) : variant === "junk" ? junk(group) : dhow(group);
export default ship;
