import { type Builder, battered, box, chance, dull, MODEL_COLORS, turned } from "../kit.ts";
import { ground, person, stairs } from "../scenery.ts";

/** A stepped block of mud brick, worn by the weather, with a stair to its top. */
const deffufa: Builder = (group) => {
  const brick = [dull(MODEL_COLORS.mudBrick), dull("#996a43"), dull("#b5855a")];
  const stone = dull(MODEL_COLORS.paleStone);
  const stages = [
    [4.3, 2.3, 0.72],
    [3.65, 1.85, 0.66],
    [2.95, 1.4, 0.62],
  ] as const;
  let y = 0;
  for (const [stage, [width, depth, height]] of stages.entries()) {
    const courses = 9;
    for (let course = 0; course < courses; course++) {
      const one = stage * 20 + course;
      const lean = 0.022 * course;
      const worn = 0.035 * chance(one);
      const row = box(width - lean - worn, height / courses, depth - lean - worn, brick[(course + stage) % 3]!);
      row.position.set(
        0.02 * (chance(one + 9) - 0.5),
        y + (course + 0.5) * (height / courses),
        0.02 * (chance(one + 5) - 0.5),
      );
      group.add(row);
    }
    y += height;
  }
  // Beams lie between the courses, their ends in view.
  const timber = dull(MODEL_COLORS.timber);
  for (let beam = 0; beam < 13; beam++) group.add(box(0.06, 0.06, 2.36, timber, -1.92 + 0.32 * beam, 0.47, 0));
  for (let beam = 0; beam < 11; beam++) group.add(box(0.06, 0.06, 1.9, timber, -1.6 + 0.32 * beam, 1.14, 0));
  group.add(
    stairs([0.7, 0, 2.55], 0.7, y, 2.05, 26, stone),
    battered([2.3, 1.2], [2.1, 1.05], 0.5, brick[2]!, [-1.1, 0, 1.55]),
    battered([0.9, 0.62], [0.82, 0.54], 0.3, brick[0]!, [-0.4, y, -0.12]),
    turned(box(0.2, 0.24, 0.03, dull(MODEL_COLORS.hollow), -0.4, y + 0.12, 0.19), -0.06),
    ground(3, MODEL_COLORS.sand),
  );
  for (const [x, z, one] of [
    [1.6, 2, 0],
    [1.85, 1.9, 4],
    [-0.3, 2.45, 1],
    [0.7, 2.72, 3],
  ] as const)
    group.add(person([x, 0, z], 0.17, one));
  group.add(person([0.55, y, 0.35], 0.17, 2));
  return [
    { text: "mud brick, 19 m high", pos: [1.75, 1.1, 0.95] },
    { text: "stair to the roof, a guess", pos: [0.7, 1.2, 1.6] },
    { text: "people, to scale", pos: [1.7, 0.15, 2] },
  ];
};
export default deffufa;
