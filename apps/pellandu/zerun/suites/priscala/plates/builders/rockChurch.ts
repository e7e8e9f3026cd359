import { type Builder, box, chance, dull, floor, MODEL_COLORS, type Pair, rectangle, sides, slab } from "../kit.ts";
import { person } from "../scenery.ts";

/** The outline of a cross whose arms are equally long. */
const cross = (reach: number, half: number): Pair[] => [
  [-half, -reach],
  [half, -reach],
  [half, -half],
  [reach, -half],
  [reach, half],
  [half, half],
  [half, reach],
  [-half, reach],
  [-half, half],
  [-reach, half],
  [-reach, -half],
  [-half, -half],
];
const DEEP = 2;

/** A church in a pit: rock was taken away until it stood there. One corner of the rock is cut off, to look in. */
const rockChurch: Builder = (group) => {
  const [rock, worked, pale, dark] = [dull("#a5674a"), dull("#b8775a"), dull("#cf9a78"), dull(MODEL_COLORS.hollow)];
  // Layers, as the chisels left them.
  const layers = 10;
  for (let layer = 0; layer < layers; layer++) {
    const [out, inside] = [2.5 + 0.03 * chance(layer), 1.62 + 0.03 * chance(layer + 9)];
    const rim: Pair[] = [
      [-out, -out],
      [out, -out],
      [out, -inside],
      [-inside, -inside],
      [-inside, out],
      [-out, out],
    ];
    group.add(floor(rim, DEEP / layers, layer % 2 ? rock : dull("#9c6046"), [0, (DEEP / layers) * layer, 0]));
  }
  group.add(floor(rectangle(5, 5), 0.16, rock, [0, -0.16, 0]));
  // Three steps carry it; its walls grow thinner as they rise.
  for (let step = 0; step < 3; step++)
    group.add(floor(cross(1.12 - 0.07 * step, 0.5 - 0.035 * step), 0.08, worked, [0, 0.08 * step, 0]));
  for (const [from, tall, reach] of [
    [0.24, 0.7, 0.9],
    [0.94, 0.5, 0.87],
    [1.44, 0.5, 0.84],
  ] as const) {
    group.add(
      floor(cross(reach, 0.36), tall, worked, [0, from, 0]),
      floor(cross(reach + 0.025, 0.385), 0.045, pale, [0, from + tall - 0.045, 0]),
    );
  }
  // On the roof one cross lies within the other.
  const top = 1.94;
  for (const [reach, half] of [
    [0.84, 0.36],
    [0.64, 0.25],
    [0.44, 0.14],
  ] as const)
    group.add(floor(cross(reach, half), 0.06, pale, [0, top, 0], [cross(reach - 0.06, half - 0.045)]));
  group.add(floor(cross(0.26, 0.05), 0.05, pale, [0, top, 0]));
  sides(group, 4, (face, side) => {
    // A pointed window above, a door or a blind window below.
    const leaf: Pair[] = [
      [-0.06, 0],
      [0.06, 0],
      [0.065, 0.13],
      [0, 0.26],
      [-0.065, 0.13],
    ];
    face.add(slab(leaf, 0.02, dark, [0, 1.58, 0.845]));
    for (const across of [-0.6, 0.6]) face.add(box(0.13, 0.16, 0.02, dark, across, 1.66, 0.365));
    if (side !== 3) face.add(box(0.22, 0.42, 0.02, dark, 0, 0.46, 0.905));
    face.add(box(0.34, 0.05, 0.03, pale, 0, 0.7, 0.905));
  });
  group.add(
    person([0.35, 0, 1.25], 0.34, 1),
    person([0.55, 0, 1.32], 0.34, 4),
    person([-2, DEEP, 1.1], 0.34, 1),
    person([-2.05, DEEP, -0.2], 0.34, 0),
    person([1, DEEP, -2], 0.34, 3),
  );
  return [
    { text: "roof of nested crosses", pos: [0, 2, 0] },
    { text: "the rock around it", pos: [-1.7, 1.9, 0.6] },
    { text: "pit, 12 m deep", pos: [1.2, 0.1, 1.2] },
    { text: "door", pos: [0, 0.5, 0.92] },
  ];
};
export default rockChurch;
