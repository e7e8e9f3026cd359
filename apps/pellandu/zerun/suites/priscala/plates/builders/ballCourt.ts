import { Group } from "three";
import {
  type Builder,
  battered,
  box,
  dull,
  floor,
  MODEL_COLORS,
  rectangle,
  ring,
  slab,
  sphere,
  turned,
} from "../kit.ts";
import { person } from "../scenery.ts";

/** An alley between sloping walls, with a ring of stone high up on each side, and two players. */
const ballCourt: Builder = (group) => {
  const [plaster, stone, pale, red] = [
    dull("#d9c59a"),
    dull(MODEL_COLORS.fieldStone),
    dull(MODEL_COLORS.paleStone),
    dull("#a8503a"),
  ];
  group.add(
    floor(rectangle(5.6, 4.9), 0.12, dull("#8d9058"), [0, -0.12, 0]),
    floor(rectangle(3.5, 1.88), 0.012, plaster),
    floor(rectangle(0.85, 3.04, [2.15, 0]), 0.012, plaster),
    floor(rectangle(0.85, 3.04, [-2.15, 0]), 0.012, plaster),
    box(0.05, 0.02, 1.88, red, 0, 0.01, 0),
  );
  for (const side of [-1, 1]) {
    const bank = new Group();
    bank.position.z = side * 0.32;
    group.add(bank);
    // Seen from the end: a low bench, a slope, an upright wall, and a terrace for those who watch.
    const outline = [
      [0.62, 0],
      [0.62, 0.12],
      [0.8, 0.15],
      [1.24, 0.5],
      [1.24, 0.84],
      [1.6, 0.84],
      [1.85, 0],
    ] as const;
    const shape = outline.map(([z, y]) => [-side * z, y] as const);
    const slope = slab(side > 0 ? shape : shape.toReversed(), 3.4, stone, [-1.7, 0, 0]);
    bank.add(turned(slope, 0, Math.PI / 2));
    for (let block = 0; block < 9; block++) {
      const panel = box(0.34, 0.012, 0.56, block % 2 ? pale : plaster, -1.5 + 0.375 * block, 0.333, side * 1.018);
      bank.add(turned(panel, -side * 0.672));
    }
    bank.add(box(3.46, 0.06, 0.44, pale, 0, 0.86, side * 1.44), box(3.48, 0.05, 0.03, red, 0, 0.78, side * 1.225));
    // The ring stands out from the wall: the ball would pass along the alley, not towards the wall.
    bank.add(turned(ring(0.17, 0.055, dull("#b7ad95"), [0, 0.68, side * 1.06], 2 * Math.PI, [8, 24]), 0, Math.PI / 2));
    for (const end of [-1, 1]) bank.add(battered([0.9, 0.16], [0.9, 0.1], 0.3, stone, [end * 2.15, 0, side * 1.25]));
    bank.add(
      person([-0.95, 0.89, side * 1.42], 0.34, 2 + side),
      person([-1.25, 0.89, side * 1.5], 0.34, 4),
      person([0.95, 0.89, side * 1.42], 0.34, 5),
    );
  }
  for (const end of [-1, 1]) group.add(battered([0.16, 3.3], [0.1, 3.24], 0.3, stone, [end * 2.62, 0, 0]));
  const [one, other] = [person([-0.75, 0.01, 0.05], 0.56, 0), person([0.9, 0.01, -0.1], 0.56, 2)];
  for (const player of [one, other])
    player.add(turned(ring(0.13, 0.05, dull("#e0cfa6"), [0, 0.42, 0], 2 * Math.PI, [6, 14]), Math.PI / 2));
  group.add(
    turned(one, 0, Math.PI / 2, 0.25),
    turned(other, 0, -Math.PI / 2, 0),
    sphere(0.085, dull("#33261c"), [0.1, 0.52, 0], [16, 12]),
  );
  return [
    { text: "the alley", pos: [-1.4, 0.02, 0.2] },
    { text: "sloping wall", pos: [1.2, 0.34, -1.34] },
    { text: "stone ring", pos: [0, 0.72, -1.38] },
    { text: "ball of solid rubber", pos: [0.1, 0.55, 0] },
  ];
};
export default ballCourt;
