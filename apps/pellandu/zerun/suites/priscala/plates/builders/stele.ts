import { Group } from "three";
import { arc, type Builder, battered, box, cylinder, dull, type Pair, ring, slab, turned } from "../kit.ts";
import { ground, person } from "../scenery.ts";

const FLOORS = 6;

/** Carved like a tower: a door, rows of windows, and between them the round ends of beams. */
function tower(tall: number, wide: number, deep: number, of = dull("#948a7e")): Group {
  const stone = new Group();
  const [shade, pale] = [dull("#3b342e"), dull("#a79c8e")];
  const lean = 0.82;
  stone.add(battered([wide, deep], [wide * lean, deep * lean], tall, of));
  const head: Pair[] = [
    [-0.36 * wide, 0],
    [-0.34 * wide, 0.06],
    ...arc([0, 0.26 * wide], 0.43 * wide, [Math.PI + 0.35, -0.35], 18),
    [0.34 * wide, 0.06],
    [0.36 * wide, 0],
  ];
  stone.add(
    slab(head, deep * 0.7, of, [0, tall, -deep * 0.35]),
    turned(cylinder(0.17 * wide, 0.17 * wide, deep * 0.72, shade, [0, tall + 0.3 * wide, 0], 16), Math.PI / 2),
  );
  const story = (tall * 0.93) / (FLOORS + 0.6);
  const halfAt = (up: number, size: number) => (size / 2) * (1 - (1 - lean) * (up / tall));
  for (let floor = 0; floor <= FLOORS; floor++) {
    const base = floor ? story * (floor + 0.6) : 0;
    const up = base + (floor ? 0.5 : 0.62) * story;
    for (const side of [1, -1]) {
      const front = side * halfAt(up, deep);
      const columns = floor ? [-0.3, 0, 0.3] : [0];
      for (const column of columns) {
        const [width, height] = floor ? [0.15 * wide, story * 0.44] : [0.3 * wide, story * 1.05];
        stone.add(
          box(width * 1.45, height * 1.3, 0.03, pale, column * wide * 0.9, up, front),
          box(width, height, 0.045, shade, column * wide * 0.9, up, front),
        );
        if (floor)
          stone.add(
            box(0.02, height, 0.055, pale, column * wide * 0.9, up, front),
            box(width, 0.02, 0.055, pale, column * wide * 0.9, up, front),
          );
        else stone.add(ring(0.05 * wide, 0.012, pale, [0, up - 0.02, front + side * 0.03], 2 * Math.PI, [5, 14]));
      }
      if (floor)
        for (let beam = -3; beam <= 3; beam++)
          stone.add(
            turned(
              cylinder(
                0.042 * wide,
                0.042 * wide,
                0.07,
                pale,
                [beam * 0.125 * wide, base, side * halfAt(base, deep)],
                10,
              ),
              Math.PI / 2,
            ),
          );
    }
  }
  return stone;
}

/** A tower of one stone between others, the largest of which has fallen. */
const stele: Builder = (group) => {
  group.add(tower(3.35, 0.82, 0.42), box(1.7, 0.08, 1.2, dull("#857b6f"), 0, 0.04, 0.1));
  const rough = dull("#8d8378");
  const second = tower(2.3, 0.6, 0.32, dull("#8a8074"));
  second.position.set(-1.35, 0, -0.75);
  group.add(turned(second, 0, 0, 0.035));
  const plain = battered([0.45, 0.25], [0.26, 0.14], 1.45, rough, [1.3, 0, -0.6]);
  group.add(
    turned(plain, 0, 0.4, -0.05),
    turned(battered([0.3, 0.2], [0.18, 0.1], 0.8, rough, [0.95, 0, -1.35]), 0, 0, 0.08),
  );
  // The largest lies where it broke.
  for (const [x, z, long, wide, turn] of [
    [1.25, 0.95, 1.2, 0.36, 0.1],
    [-0.15, 1.15, 1.2, 0.42, -0.07],
  ] as const) {
    const piece = battered([wide, 0.26], [wide * 0.85, 0.22], long, rough, [x - long / 2, 0.1, z]);
    group.add(turned(piece, Math.PI / 2, turn, -Math.PI / 2));
  }
  group.add(person([0.62, 0, 0.62], 0.24, 1), person([-0.75, 0, 0.45], 0.24, 0), ground(2.3, "#8f8450"));
  return [
    { text: "one single stone", pos: [0.3, 3.5, 0] },
    { text: "door with its lock, carved", pos: [0, 0.3, 0.24] },
    { text: "windows that never open", pos: [0.25, 2.2, 0.2] },
    { text: "the largest fell and broke", pos: [1, 0.4, 1] },
  ];
};
export default stele;
