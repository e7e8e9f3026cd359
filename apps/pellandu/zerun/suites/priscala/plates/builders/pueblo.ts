import { Group } from "three";
import {
  type Builder,
  box,
  chance,
  circle,
  cylinder,
  dull,
  floor,
  MODEL_COLORS,
  type Pair,
  rectangle,
  rod,
  slab,
  type Triple,
  turned,
} from "../kit.ts";
import { person } from "../scenery.ts";

/** Houses of several floors, built into an alcove of the cliff. */
const pueblo: Builder = (group) => {
  const rock = [dull("#c08a5c"), dull("#b27c50"), dull("#c99768")];
  // The cliff in slices, each worn a little differently: ledge, wall, roof that hangs over.
  const slices = 11;
  for (let slice = 0; slice < slices; slice++) {
    const x = -2.6 + (5.2 / slices) * slice;
    const middle = 1 - ((slice + 0.5) / slices - 0.5) ** 2 * 2.4;
    const off = (one: number) => 0.1 * (chance(slice * 7 + one) - 0.5);
    const roof = 1.35 + 0.85 * middle;
    // Seen from the side: the front is at the left.
    const outline: Pair[] = [
      [-1.9 + off(1), -0.55],
      [-1.75 + off(2), -0.12],
      [-1.6, 0],
      [0.35 + 0.5 * middle, 0],
      [0.62 + 0.55 * middle, 0.5],
      [0.55 + 0.5 * middle, roof * 0.75],
      [0.1, roof + off(3)],
      [-0.75 + off(4), roof + 0.22],
      [-1.15 + off(5), roof + 0.42],
      [-1.2 + off(6), 3.05],
      [-0.9, 3.3 + off(7)],
      [1.75, 3.4 + off(8)],
      [1.8, -0.55],
    ];
    group.add(turned(slab(outline, 5.2 / slices + 0.01, rock[slice % 3]!, [x, 0, 0]), 0, Math.PI / 2));
    // The houses would lie in its shade all day.
    group.children.at(-1)!.userData.isSky = true;
  }
  const town = new Group();
  town.scale.set(1.22, 1.28, 1.2);
  group.add(town);
  const [stone, pale, dark, wood] = [
    dull("#d8b183"),
    dull("#e3c397"),
    dull(MODEL_COLORS.hollow),
    dull(MODEL_COLORS.timber),
  ];
  /** A door that is wider above than below, so that one can enter with a load on the back. */
  const tee = (x: number, y: number, z: number, size = 1) =>
    town.add(
      slab(
        [
          [-0.06, 0],
          [0.06, 0],
          [0.06, 0.15],
          [0.11, 0.15],
          [0.11, 0.29],
          [-0.11, 0.29],
          [-0.11, 0.15],
          [-0.06, 0.15],
        ].map(([a, b]) => [a! * size, b! * size] as const),
        0.012,
        dark,
        [x, y, z],
      ),
    );
  const room = ([x, y, z]: Triple, [wide, tall, deep]: Triple, one: number, hasDoor = false) => {
    const courses = Math.round(tall / 0.09);
    for (let course = 0; course < courses; course++)
      town.add(
        box(
          wide + 0.012 * chance(one + course),
          tall / courses,
          deep + 0.012 * chance(one + course + 5),
          course % 2 ? stone : pale,
          x,
          y + (course + 0.5) * (tall / courses),
          z,
        ),
      );
    for (let beam = 0; beam < 4; beam++)
      town.add(
        rod(
          [x - wide * 0.36 + beam * wide * 0.24, y + tall - 0.07, z + deep / 2 - 0.05],
          [x - wide * 0.36 + beam * wide * 0.24, y + tall - 0.07, z + deep / 2 + 0.09],
          0.016,
          wood,
          5,
        ),
      );
    if (hasDoor) tee(x, y + 0.08, z + deep / 2 + 0.012);
    else town.add(box(0.1, 0.12, 0.02, dark, x + 0.12 * (chance(one) - 0.5), y + tall * 0.5, z + deep / 2 + 0.008));
  };
  room([-1.5, 0, -0.1], [0.95, 0.62, 0.75], 1, true);
  room([-0.55, 0, -0.2], [0.9, 0.66, 0.85], 20, true);
  room([0.4, 0, -0.15], [0.85, 0.62, 0.8], 40);
  room([1.45, 0, -0.05], [0.85, 0.6, 0.7], 60, true);
  room([-1.1, 0.62, -0.3], [0.85, 0.5, 0.55], 80);
  room([-0.2, 0.64, -0.35], [0.8, 0.55, 0.55], 100, true);
  // A square tower and a round one.
  room([0.72, 0.6, -0.3], [0.5, 1.12, 0.48], 120);
  town.add(cylinder(0.27, 0.33, 1.15, pale, [2.05, 0.57, 0.1], 22), box(0.08, 0.12, 0.03, dark, 1.98, 0.8, 0.385));
  // Round rooms sunk into the ledge; one climbs down through the roof.
  for (const [x, z] of [
    [-0.95, 0.95],
    [0.75, 1],
  ] as const) {
    town.add(
      floor(circle(0.46, 24), 0.1, stone, [x, 0, z], [rectangle(0.2, 0.2)]),
      box(0.2, 0.01, 0.2, dark, x, 0.02, z),
    );
    const ladder = new Group();
    for (const side of [-0.055, 0.055]) ladder.add(rod([side, -0.1, 0], [side, 0.52, -0.22], 0.012, wood, 5));
    for (let rung = 0; rung < 5; rung++)
      ladder.add(
        rod(
          [-0.055, 0.06 + 0.1 * rung, -0.056 - 0.035 * rung],
          [0.055, 0.06 + 0.1 * rung, -0.056 - 0.035 * rung],
          0.008,
          wood,
          4,
        ),
      );
    ladder.position.set(x, 0.02, z + 0.04);
    town.add(ladder);
  }
  for (const side of [-0.06, 0.06]) town.add(rod([-0.18 + side, 0, 0.5], [-0.2 + side, 0.85, 0.1], 0.012, wood, 5));
  for (let rung = 0; rung < 7; rung++)
    town.add(
      rod(
        [-0.25, 0.1 + 0.1 * rung, 0.455 - 0.047 * rung],
        [-0.13, 0.1 + 0.1 * rung, 0.455 - 0.047 * rung],
        0.008,
        wood,
        4,
      ),
    );
  town.add(person([-0.2, 0, 1.2], 0.36, 0), person([1.4, 0, 0.75], 0.36, 3), person([-1.15, 1.12, -0.2], 0.36, 5));
  return [
    { text: "the cliff keeps off rain and snow", pos: [0.4, 2.2, 0.9] },
    { text: "T-shaped door", pos: [-0.67, 0.32, 0.3] },
    { text: "kiva, entered by a ladder", pos: [0.9, 0.15, 1.25] },
    { text: "rooms on two floors", pos: [-1.35, 1.2, 0] },
  ];
};
export default pueblo;
