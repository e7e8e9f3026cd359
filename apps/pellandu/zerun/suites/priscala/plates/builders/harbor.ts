import { Group } from "three";
import {
  arc,
  around,
  type Builder,
  battered,
  box,
  circle,
  cylinder,
  dull,
  floor,
  MODEL_COLORS,
  type Pair,
  slab,
  sphere,
  type Triple,
  turned,
  water,
} from "../kit.ts";
import { people } from "../scenery.ts";

const SHEDS = 14;
/** A warship, small: hull, eyes and a curled stern. */
function warship([x, y, z]: Triple, turn: number): Group {
  const [boat, wood, pale] = [new Group(), dull("#8a5a33"), dull("#d8b98a")];
  const body = sphere(0.1, wood, [], [12, 7]);
  body.scale.set(3.1, 0.75, 0.85);
  boat.add(
    body,
    box(0.5, 0.02, 0.13, pale, 0, 0.065, 0),
    turned(cylinder(0.012, 0.03, 0.2, wood, [-0.32, 0.13, 0], 6), 0, 0, 0.35),
    box(0.11, 0.03, 0.03, dull(MODEL_COLORS.gilt), 0.33, -0.01, 0),
  );
  boat.position.set(x, y, z);
  return turned(boat, 0, turn);
}

/** The round harbor of Carthage: sheds for warships around the basin and on the island in its middle. */
const harbor: Builder = (group) => {
  const [stone, pale, tile, shade] = [dull("#c9b88f"), dull("#ddcda6"), dull("#b5603c"), dull("#4a3a2a")];
  const mouth: Pair = [0.36, 0.36];
  const angle = Math.asin(mouth[0] / 1.72);
  // Land all around, open towards the sea.
  const outside: Pair[] = [
    ...arc([0, 0], 3, [Math.PI / 2 + 0.122, Math.PI / 2 - 0.122 + 2 * Math.PI], 70),
    [0.365, 2.6],
    [0.36, 1.68],
    ...arc([0, 0], 1.72, [Math.PI / 2 - angle, Math.PI / 2 + angle - 2 * Math.PI], 60),
    [-0.36, 2.6],
  ];
  group.add(
    floor(outside, 0.2, stone, [0, -0.08, 0]),
    floor(circle(3.02), 0.02, water(1), [0, -0.07, 0]),
    floor(circle(3.04), 0.06, dull(MODEL_COLORS.soil), [0, -0.14, 0]),
  );
  /** A shed with its ramp: the ship is pulled up stern first. */
  const shed = (long: number, wide: number, isFull: boolean) => {
    const built = new Group();
    for (const side of [-1, 1])
      built.add(
        box(0.04, 0.3, long, pale, (side * wide) / 2, 0.15, 0),
        cylinder(0.03, 0.035, 0.3, pale, [(side * wide) / 2, 0.15, long / 2 + 0.03], 8),
      );
    built.add(
      slab(
        [
          [-wide / 2 - 0.05, 0],
          [0, 0.16],
          [wide / 2 + 0.05, 0],
        ],
        long + 0.06,
        tile,
        [0, 0.3, -long / 2],
      ),
      box(wide, 0.28, 0.03, shade, 0, 0.14, -long / 2),
      turned(box(wide - 0.04, 0.02, long, shade, 0, 0.03, 0), 0.05),
    );
    if (isFull) built.add(warship([0, 0.12, 0.1], -Math.PI / 2));
    return built;
  };
  let one = 0;
  for (let at = 0; at < SHEDS; at++) {
    const turn = 0.44 + ((2 * Math.PI - 0.88) * at) / (SHEDS - 1);
    for (const off of [-0.11, 0.11]) {
      const own = shed(0.62, 0.36, one++ % 3 !== 1);
      const place = turn + off;
      own.position.set(2.05 * Math.sin(place), 0.12, 2.05 * Math.cos(place));
      group.add(turned(own, 0, place + Math.PI));
    }
  }
  // On the island the sheds stand back to back, under the admiral's tower.
  group.add(floor(circle(0.98), 0.2, pale, [0, -0.08, 0]));
  around(group, 12, 0.63, (x, z, place) => {
    const own = shed(0.42, 0.26, false);
    own.position.set(x, 0.12, z);
    return turned(own, 0, Math.PI / 2 - place);
  });
  group.add(
    cylinder(0.38, 0.42, 0.5, stone, [0, 0.37, 0], 14),
    cylinder(0.42, 0.42, 0.05, pale, [0, 0.64, 0], 14),
    cylinder(0.2, 0.24, 0.5, pale, [0, 0.9, 0], 12),
    cylinder(0.27, 0.27, 0.04, stone, [0, 1.17, 0], 12),
    cylinder(0.02, 0.27, 0.2, tile, [0, 1.29, 0], 12),
  );
  for (let window = 0; window < 6; window++)
    group.add(
      turned(
        box(0.07, 0.13, 0.02, shade, 0.225 * Math.sin(window * 1.047), 1, 0.225 * Math.cos(window * 1.047)),
        0,
        window * 1.047,
      ),
    );
  group.add(
    warship([1.32, 0, 0.35], 1.2),
    warship([-1.2, 0, 0.75], 2.4),
    warship([0.02, 0, 2.3], 1.57),
    battered([0.2, 0.2], [0.16, 0.16], 0.45, pale, [0.52, 0.1, 2.72]),
    battered([0.2, 0.2], [0.16, 0.16], 0.45, pale, [-0.52, 0.1, 2.72]),
  );
  people(group, 0.16, 0.12, [
    [0.75, 2.4, 0],
    [0.8, 2.25, 3],
    [-0.75, 2.3, 1],
  ]);
  return [
    { text: "220 ships, says Appian", pos: [1.95, 0.45, 0.75] },
    { text: "the admiral’s tower", pos: [0, 1.3, 0] },
    { text: "to the merchants’ harbor", pos: [0, 0.1, 2.72] },
    { text: "a roof over each ship", pos: [-1.95, 0.5, 0.5] },
  ];
};
export default harbor;
