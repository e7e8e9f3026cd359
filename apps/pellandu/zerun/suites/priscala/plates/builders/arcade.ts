import { Group } from "three";
import { arc, type Builder, box, chance, dull, floor, lathe, type Pair, rectangle, slab } from "../kit.ts";
import { person } from "../scenery.ts";

const BAY = 1.12;
const MARBLES = ["#8f9aa0", "#c98f80", "#b9b2a4", "#5f6a70", "#d8cfc0", "#a87468", "#7f8a86", "#cfc3ae"];

/** Three bays of the hall in Córdoba, three rows deep: over each column stands another arch. */
const arcade: Builder = (group) => {
  const [red, pale, stone, wood] = [dull("#b5492f"), dull("#ecdcbb"), dull("#d8c7a3"), dull("#8a5a35")];
  const column = 1.12;
  /** Wedges of brick and stone by turns. */
  const wedges = ([x, y]: Pair, [inner, outer]: Pair, [from, to]: Pair, count: number, deep: number, z: number) => {
    for (let wedge = 0; wedge < count; wedge++) {
      const [a, b] = [from + ((to - from) * wedge) / count, from + ((to - from) * (wedge + 1)) / count];
      group.add(
        slab([...arc([x, y], inner, [a, b], 3), ...arc([x, y], outer, [b, a], 3)], deep, wedge % 2 ? red : pale, [
          0,
          0,
          z - deep / 2,
        ]),
      );
    }
  };
  for (let row = 0; row < 3; row++) {
    const z = 1.15 - 1.15 * row;
    for (let post = 0; post < 4; post++) {
      const x = (post - 1.5) * BAY;
      const marble = dull(MARBLES[(post + 3 * row) % MARBLES.length]!, { roughness: 0.5 });
      group.add(
        lathe(
          [
            [0.12, 0],
            [0.12, 0.04],
            [0.095, 0.07],
            [0.088, 0.1],
            [0.078, column - 0.14],
          ],
          marble,
          [x, 0, z],
          18,
        ),
        lathe(
          [
            [0.082, 0],
            [0.11, 0.06],
            [0.1, 0.09],
            [0.15, 0.17],
          ],
          pale,
          [x, column - 0.16, z],
          12,
        ),
        box(0.27, 0.05, 0.27, stone, x, column + 0.03, z),
        // The pier on the capital makes up for the short column.
        box(0.2, 1.06, 0.24, stone, x, column + 0.58, z),
        box(0.26, 0.06, 0.3, pale, x, column + 0.9, z),
      );
    }
    for (let bay = 0; bay < 3; bay++) {
      const x = (bay - 1) * BAY;
      wedges([x, column + 0.36], [0.4, 0.55], [-0.42, Math.PI + 0.42], 15, 0.17, z);
      wedges([x, column + 1.1], [0.44, 0.58], [0, Math.PI], 13, 0.24, z);
      const above: Pair[] = [
        [x - BAY / 2, column + 1.78],
        [x - BAY / 2, column + 1.1],
        ...arc([x, column + 1.1], 0.57, [Math.PI, 0], 14).map(
          ([a, b]) => [Math.max(x - BAY / 2, Math.min(x + BAY / 2, a)), b] as const,
        ),
        [x + BAY / 2, column + 1.1],
        [x + BAY / 2, column + 1.78],
      ];
      group.add(slab(above, 0.22, stone, [0, 0, z - 0.11]));
    }
    group.add(box(3.7, 0.1, 0.34, wood, 0, column + 1.83, z));
  }
  for (let at = 0; at < 13; at++) {
    const beam = box(0.1, 0.08, 2.9, dull("#9a6a3f"), -1.62 + 0.27 * at, column + 1.92, 0);
    // It would draw its stripes on the floor, far below.
    beam.userData.isSky = true;
    group.add(beam);
  }
  const tiles = new Group();
  for (let a = 0; a < 8; a++)
    for (let b = 0; b < 7; b++)
      tiles.add(
        box(
          0.49,
          0.05,
          0.49,
          dull(chance(a * 9 + b) > 0.5 ? "#c9b692" : "#bda983"),
          -1.75 + 0.5 * a,
          -0.025,
          -1.5 + 0.5 * b,
        ),
      );
  group.add(
    tiles,
    floor(rectangle(4.1, 3.6), 0.06, dull("#a08c68"), [0, -0.11, 0]),
    person([-0.2, 0, 0.55], 0.62, 1),
    person([0.25, 0, 0.5], 0.62, 4),
    person([0.9, 0, -0.5], 0.62, 2),
  );
  return [
    { text: "brick and stone by turns", pos: [0, column + 0.85, 1.25] },
    { text: "a second arch makes the hall higher", pos: [1.12, column + 1.62, 1.28] },
    { text: "old columns, used again", pos: [-1.68, 0.6, 1.22] },
  ];
};
export default arcade;
