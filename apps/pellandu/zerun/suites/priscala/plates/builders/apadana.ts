import { Group } from "three";
import { type Builder, box, cylinder, dull, lathe, rod, slab, sphere, type Triple, turned } from "../kit.ts";
import { people, person, stairs } from "../scenery.ts";

/** The hall of Persepolis, nine columns of it, with bulls that carry the roof. */
const apadana: Builder = (group) => {
  const [stone, pale, dark, wood] = [dull("#b9a37f"), dull("#cfbb97"), dull("#8f7a59"), dull("#8a5a35")];
  const base = 0.55;
  group.add(box(4.6, base, 3.7, stone, 0, base / 2, -0.35), box(4.66, 0.06, 3.76, pale, 0, base, -0.35));
  const bull = (faces: number) => {
    const half = new Group();
    const body = sphere(0.13, dark, [faces * 0.12, 0, 0], [12, 9]);
    body.scale.set(1.25, 0.95, 0.8);
    half.add(
      body,
      sphere(0.085, dark, [faces * 0.3, 0.08, 0], [10, 8]),
      turned(cylinder(0.035, 0.05, 0.13, dark, [faces * 0.37, 0.03, 0], 8), 0, 0, faces * 1.1),
    );
    for (const side of [-1, 1])
      half.add(
        rod([faces * 0.3, 0.14, side * 0.05], [faces * 0.33, 0.24, side * 0.08], 0.014, pale, 5),
        box(0.16, 0.04, 0.045, dark, faces * 0.27, -0.085, side * 0.06),
      );
    return half;
  };
  for (const x of [-1.45, 0, 1.45])
    for (const z of [-1.55, -0.35, 0.85]) {
      const column = new Group();
      column.add(
        lathe(
          [
            [0.25, 0],
            [0.25, 0.04],
            [0.22, 0.1],
            [0.17, 0.2],
            [0.16, 0.23],
          ],
          pale,
          [],
          20,
        ),
        cylinder(0.115, 0.14, 1.75, pale, [0, 1.1, 0], 20),
      );
      for (let flute = 0; flute < 14; flute++) {
        const angle = (flute / 14) * 2 * Math.PI;
        column.add(
          rod(
            [0.139 * Math.cos(angle), 0.25, 0.139 * Math.sin(angle)],
            [0.114 * Math.cos(angle), 1.96, 0.114 * Math.sin(angle)],
            0.008,
            stone,
            4,
          ),
        );
      }
      column.add(
        lathe(
          [
            [0.12, 1.95],
            [0.17, 2.04],
            [0.1, 2.12],
            [0.15, 2.2],
            [0.15, 2.23],
          ],
          dark,
          [],
          16,
        ),
        box(0.24, 0.22, 0.2, dark, 0, 2.34, 0),
      );
      for (const faces of [-1, 1]) {
        const head = bull(faces);
        head.position.y = 2.36;
        column.add(head);
      }
      column.position.set(x, base, z);
      group.add(column);
    }
  // Cedar beams rest between the bulls' necks; a part of the roof is left away.
  const top = base + 2.5;
  for (const z of [-1.55, -0.35, 0.85]) group.add(box(3.7, 0.13, 0.15, wood, 0, top, z));
  for (let beam = 0; beam < 12; beam++) group.add(box(0.09, 0.1, 1.45, wood, -1.65 + 0.3 * beam, top + 0.11, -0.95));
  group.add(box(3.75, 0.06, 1.45, dull("#a5835a"), 0, top + 0.19, -0.97));
  // Stairs from both sides, and on the wall between them people who bring gifts.
  const front = 1.5;
  for (const side of [-1, 1]) {
    const flight = stairs([0, 0, 0], 0.5, base, 1.15, 9, pale);
    flight.position.set(side * 2.05, 0, front + 0.27);
    group.add(turned(flight, 0, side * (Math.PI / 2)));
    for (let tooth = 0; tooth < 6; tooth++) {
      const at: Triple = [side * (0.42 + 0.14 * tooth), base + 0.02, front + 0.5];
      group.add(
        slab(
          [
            [-0.05, 0],
            [0.05, 0],
            [0.05, 0.05],
            [0.025, 0.05],
            [0.025, 0.1],
            [-0.025, 0.1],
            [-0.025, 0.05],
            [-0.05, 0.05],
          ],
          0.05,
          pale,
          at,
        ),
      );
    }
    for (let guest = 0; guest < 5; guest++) {
      const x = side * (0.14 + 0.15 * guest);
      group.add(
        box(0.055, 0.2, 0.02, pale, x, 0.2, front + 0.555),
        sphere(0.028, pale, [x, 0.335, front + 0.555], [8, 6]),
        box(0.09, 0.03, 0.02, pale, x - side * 0.04, 0.24, front + 0.56),
      );
    }
  }
  group.add(box(1.85, base, 0.55, stone, 0, base / 2, front + 0.27), box(5.6, 0.08, 5, dull("#a89468"), 0, -0.04, 0.1));
  people(group, 0.24, 0, [
    [0, 2.3, 4],
    [0.5, 2.35, 0],
    [-1.4, 2.3, 2],
  ]);
  group.add(person([0.7, base, 0.3], 0.24, 3));
  return [
    { text: "two bulls carry the beam", pos: [1.75, base + 2.4, 0.85] },
    { text: "column, about 20 m high", pos: [-1.45, 1.7, 0.97] },
    { text: "cedar beams", pos: [0, top, 0.85] },
    { text: "people who bring gifts, in relief", pos: [-0.4, 0.25, 2.06] },
  ];
};
export default apadana;
