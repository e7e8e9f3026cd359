import { type Builder, box, chance, dull, floor, MODEL_COLORS, type Pair } from "../kit.ts";
import { ground, people, person, stairs } from "../scenery.ts";

/** As George Reisner measured it: 52 by 27 meters, its faces almost sheer. One is twelve meters. */
const [WIDE, DEEP, HIGH] = [4.3, 2.2, 1.57];
const COURSES = 36;
/** The stair begins over the foot of the long face, turns halfway up and comes out on the roof. */
const STAIR = { x: 1.15, half: 0.12, foot: 0.12, bend: 0.66, back: -0.25, end: -1.2 };

/** A mountain of mud brick, worn by the weather, and the stair that climbs through it. */
const deffufa: Builder = (group) => {
  const brick = [dull(MODEL_COLORS.mudBrick), dull("#996a43"), dull("#b5855a")];
  const thick = HIGH / COURSES;
  for (let course = 0; course < COURSES; course++)
    group.add(floor(outlineOf(course), thick, brick[(course * 7) % 3]!, [0, course * thick, 0]));
  // Beams lie in the mass, their ends in view.
  const timber = dull(MODEL_COLORS.timber);
  for (const y of [0.41, 0.82, 1.23])
    for (let x = -1.95; x < 2; x += 0.33)
      if (Math.abs(x - STAIR.x) > 0.2) group.add(box(0.045, 0.045, 0.3, timber, x, y, DEEP / 2 - 0.05 * y - 0.14));
  group.add(
    stairs([STAIR.x, 0, DEEP / 2 + 0.24], 2 * STAIR.half, STAIR.foot, 0.26, 4, brick[2]!),
    ground(3, MODEL_COLORS.sand),
  );
  people(group, 0.15, 0, [
    [1.55, 1.6, 0],
    [1.75, 1.5, 4],
    [-0.6, 1.75, 1],
  ]);
  group.add(person([-1.5, HIGH, 0.3], 0.15, 2));
  return [
    { text: "mud brick, 19 m high", pos: [-1.2, 0.9, 1.1] },
    { text: "a stair climbs through it", pos: [STAIR.x, 0.7, 1] },
    { text: "people, to scale", pos: [1.65, 0.15, 1.55] },
  ];
};
export default deffufa;

/** The mass at a course's height, without what is open above the stair: so each course is a step too. */
function outlineOf(course: number): Pair[] {
  const y = (course / COURSES) * HIGH;
  const [x, z] = [WIDE / 2 - 0.05 * y, DEEP / 2 - 0.05 * y];
  // Rain cuts gullies, deeper towards the top.
  const worn = (spot: number) =>
    0.09 * chance(spot) * (0.25 + (0.75 * y) / HIGH) + 0.018 * chance(spot + 97 * (course + 1));
  const along = (count: number, first: number, at: (share: number, worn: number) => Pair) =>
    Array.from({ length: count }, (_, spot) => at(spot / count, worn(first + spot)));
  return [
    ...along(22, 100, (share, worn) => [x * (2 * share - 1), worn - z]),
    ...along(12, 200, (share, worn) => [x - worn, z * (2 * share - 1)]),
    ...along(5, 300, (share, worn) => [x - share * (x - STAIR.x - STAIR.half), z - worn]),
    ...stairAt(y, z),
    ...along(16, 400, (share, worn) => [
      STAIR.x - STAIR.half - 0.04 - share * (x + STAIR.x - STAIR.half - 0.04),
      z - worn,
    ]),
    ...along(12, 500, (share, worn) => [worn - x, z * (1 - 2 * share)]),
  ];
}

function stairAt(y: number, face: number): Pair[] {
  const { x, half, foot, bend, back, end } = STAIR;
  if (y < foot) return [];
  const [right, left] = [x + half, x - half];
  const inward = face - (face - back) * Math.min(1, (y - foot) / (bend - foot));
  if (y < bend)
    return [
      [right, face],
      [right, inward],
      [left, inward],
      [left, face],
    ];
  const onward = left - ((left - end) * (y - bend)) / (HIGH - bend);
  return [
    [right, face],
    [right, back],
    [onward, back],
    [onward, back + 2 * half],
    [left, back + 2 * half],
    [left, face],
  ];
}
