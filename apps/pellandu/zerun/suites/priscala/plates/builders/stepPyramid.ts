import type { Group } from "three";
import {
  type Builder,
  battered,
  box,
  chance,
  circle,
  dull,
  floor,
  type LabelSpec,
  MODEL_COLORS,
  rectangle,
  slab,
  turned,
} from "../kit.ts";
import { ground, people, person, stairs } from "../scenery.ts";

/** Each floor has a sloping foot and, over it, an upright panel in a frame. */
function teotihuacan(group: Group): readonly LabelSpec[] {
  const [slope, panel, frame, step] = [dull("#a98b6e"), dull("#b99c7d"), dull("#d8c5a2"), dull("#cdb892")];
  const floors = 4;
  const [talud, tablero] = [0.26, 0.36];
  let y = 0;
  for (let k = 0; k < floors; k++) {
    const [wide, deep] = [4 - 0.8 * k, 3.4 - 0.72 * k];
    group.add(battered([wide, deep], [wide - 0.28, deep - 0.28], talud, slope, [0, y, 0]));
    y += talud;
    // The panel juts out over the slope; its frame stands out once more.
    const [w, d] = [wide - 0.16, deep - 0.16];
    group.add(box(w - 0.07, tablero, d - 0.07, panel, 0, y + tablero / 2, 0));
    for (const up of [0.035, tablero - 0.035]) group.add(box(w, 0.07, d, frame, 0, y + up, 0));
    for (const [x, z] of [
      [-1, -1],
      [1, -1],
      [-1, 1],
      [1, 1],
    ] as const)
      group.add(box(0.09, tablero, 0.09, frame, (x * (w - 0.09)) / 2, y + tablero / 2, (z * (d - 0.09)) / 2));
    for (const side of [-1, 1])
      for (const x of [-1, 1])
        group.add(box(0.07, tablero, 0.05, frame, x * 0.62, y + tablero / 2, (side * (d - 0.05)) / 2));
    y += tablero;
  }
  const run = 1.45;
  const front = 1.66 + 0.5;
  group.add(stairs([0, 0, front], 0.85, y, run, 24, step));
  for (const side of [-1, 1]) {
    const rail = slab(
      [
        [0, 0],
        [0, 0.12],
        [run, y + 0.1],
        [run + 0.1, y + 0.1],
        [run + 0.1, 0],
      ],
      0.14,
      frame,
      [side * 0.49 - 0.07, 0, front + 0.05],
    );
    group.add(turned(rail, 0, Math.PI / 2));
  }
  group.add(
    battered([0.8, 0.55], [0.76, 0.5], 0.36, panel, [0, y, -0.1]),
    box(0.9, 0.1, 0.64, frame, 0, y + 0.4, -0.1),
    box(0.22, 0.26, 0.03, dull(MODEL_COLORS.hollow), 0, y + 0.13, 0.17),
  );
  people(group, 0.24, 0, [
    [0.9, 2.5, 0],
    [1.1, 2.6, 3],
    [-0.9, 2.4, 4],
    [0.1, 2.6, 2],
  ]);
  group.add(person([0, 1.25, 1.35], 0.24, 5), ground(3.05, "#a3935f"));
  return [
    { text: "talud: the sloping foot", pos: [1.5, 0.13, 1.6] },
    { text: "tablero: the panel in its frame", pos: [1.2, 1.05, 1.25] },
    { text: "stair to the house on top", pos: [0, 1.5, 1.2] },
  ];
}

/** A terraced mound and, before it, a round plaza that is sunk into the ground. */
function caral(group: Group): readonly LabelSpec[] {
  const [stone, pale, fill, floorOf] = [dull("#a88d66"), dull("#cbb186"), dull("#b99d70"), dull("#d6c096")];
  let y = 0;
  const tiers = [
    [3.7, 2.3, 0.34],
    [3.15, 1.9, 0.32],
    [2.6, 1.5, 0.3],
    [2, 1.1, 0.28],
  ] as const;
  for (const [tier, [wide, deep, tall]] of tiers.entries()) {
    const z = -0.95 - 0.13 * tier;
    group.add(battered([wide, deep], [wide - 0.12, deep - 0.12], tall, fill, [0, y, z]));
    // The facing: rough blocks, the larger ones below.
    for (let row = 0; row < 2; row++)
      for (let at = 0; at < 22 - 3 * tier; at++) {
        const one = tier * 100 + row * 30 + at;
        const size = wide / (22 - 3 * tier);
        group.add(
          box(
            size * (0.8 + 0.25 * chance(one)),
            (tall / 2) * 0.95,
            0.06,
            at % 3 ? stone : pale,
            -wide / 2 + size * (at + 0.5),
            y + (row + 0.5) * (tall / 2),
            z + deep / 2 - 0.03 - 0.03 * row,
          ),
        );
      }
    group.add(box(wide - 0.1, 0.02, deep - 0.1, floorOf, 0, y + tall, z));
    y += tall;
  }
  group.add(stairs([0, 0, 0.72], 0.62, y, 1.55, 18, floorOf));
  const rooms: readonly (readonly [number, number, number, number])[] = [
    [-0.55, -1.5, 0.6, 0.5],
    [0.55, -1.5, 0.6, 0.5],
    [0, -1.65, 0.4, 0.35],
  ];
  for (const [x, z, wide, deep] of rooms)
    group.add(floor(rectangle(wide, deep), 0.2, pale, [x, y, z], [rectangle(wide - 0.12, deep - 0.12)]));
  // The plaza: a ring wall, and steps that lead in and out on the line of the great stair.
  const z = 1.72;
  group.add(
    floor(circle(1.08), 0.22, pale, [0, 0, z], [circle(0.86)]),
    floor(circle(1.06), 0.025, stone, [0, 0.205, z], [circle(0.88)]),
    floor(circle(0.87), 0.015, dull("#b89b6b"), [0, 0, z]),
  );
  for (const side of [-1, 1]) {
    group.add(
      turned(stairs([0, 0, z + side * 0.62], 0.42, 0.23, 0.24, 4, floorOf), 0, side > 0 ? Math.PI : 0),
      battered([0.14, 0.12], [0.1, 0.08], 0.5, stone, [0.3, 0.2, z + side * 0.97]),
      battered([0.14, 0.12], [0.1, 0.08], 0.5, stone, [-0.3, 0.2, z + side * 0.97]),
    );
  }
  for (let one = 0; one < 9; one++)
    group.add(person([0.6 * Math.cos(one * 0.7), 0.015, z + 0.6 * Math.sin(one * 0.7)], 0.2, one));
  group.add(person([0.12, 0.62, 0.15], 0.2, 3), ground(3.05));
  return [
    { text: "platforms filled with stones in nets", pos: [1.5, 0.5, 0.1] },
    { text: "round plaza, below the ground", pos: [0.6, 0.05, 1.9] },
    { text: "stair", pos: [0, 0.9, -0.1] },
  ];
}

const stepPyramid: Builder = (group, variant) => (variant === "caral" ? caral(group) : teotihuacan(group));
export default stepPyramid;
