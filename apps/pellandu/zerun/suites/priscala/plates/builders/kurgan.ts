import { Group } from "three";
import {
  around,
  type Builder,
  battered,
  box,
  chance,
  dull,
  lathe,
  material,
  type Pair,
  ring,
  rod,
  slab,
  sphere,
  turned,
} from "../kit.ts";
import { ground, person } from "../scenery.ts";

const [WIDE, HIGH] = [1.95, 0.82];
/** A third of the mound is left away, towards the front. */
const OPEN: Pair = [0.95, 2 * Math.PI - 1.5];
const heightAt = (far: number) => HIGH * (1 - (far / WIDE) ** 2) ** 0.85;

/** A burial mound of the steppe, cut open: its chamber lies off the center. */
const kurgan: Builder = (group) => {
  const [stone, grass, earth, wood] = [dull("#9b927f"), dull("#8f9a57"), dull("#a3835a"), dull("#8a6038")];
  const gold = material("#f0b93a", { metalness: 0.7, roughness: 0.28, emissive: "#4a2f04" });
  const outline: Pair[] = Array.from(
    { length: 15 },
    (_, at) => [WIDE * (1 - at / 14), heightAt(WIDE * (1 - at / 14))] as const,
  );
  group.add(lathe([...outline.slice(0, -1), [0.001, HIGH]], grass, [], 54, OPEN));
  // The cut shows what it is made of: earth, then stones, then turf.
  for (const angle of [OPEN[0], OPEN[0] + OPEN[1]])
    for (const [shrink, of, thick] of [
      [1, grass, 0.012],
      [0.955, stone, 0.02],
      [0.8, earth, 0.03],
      [0.55, dull("#8f6f49"), 0.04],
    ] as const) {
      const side: Pair[] = [[0, 0], ...outline.map(([far, up]) => [far * shrink, up * shrink] as const)];
      group.add(turned(slab(side, thick, of, []), 0, angle - Math.PI / 2));
    }
  for (let pebble = 0; pebble < 190; pebble++) {
    const [angle, far] = [OPEN[0] + OPEN[1] * chance(pebble), WIDE * Math.sqrt(chance(pebble + 300)) * 0.96];
    const lump = sphere(
      0.05 + 0.045 * chance(pebble + 7),
      stone,
      [far * Math.sin(angle), heightAt(far) - 0.005, far * Math.cos(angle)],
      [6, 4],
    );
    lump.scale.y = 0.55;
    group.add(lump);
  }
  // A room of larch logs; one corner has no roof.
  const room = new Group();
  for (let log = 0; log < 4; log++) {
    const y = 0.06 + 0.1 * log;
    for (const side of [-1, 1])
      room.add(
        rod([-0.56, y, side * 0.36], [0.56, y, side * 0.36], 0.05, wood, 7),
        rod([side * 0.48, y + 0.05, -0.44], [side * 0.48, y + 0.05, 0.44], 0.05, wood, 7),
      );
  }
  for (let plank = 0; plank < 10; plank++)
    room.add(rod([-0.42 + 0.095 * plank, 0.02, -0.33], [-0.42 + 0.095 * plank, 0.02, 0.33], 0.045, wood, 6));
  for (let log = 0; log < 2; log++)
    room.add(rod([-0.5, 0.5, -0.34 + 0.1 * log], [0.5, 0.5, -0.34 + 0.1 * log], 0.052, wood, 7));
  // Gold: torcs, a bowl, a cap with a stag, and rows of small panthers.
  room.add(
    turned(ring(0.15, 0.03, gold, [-0.17, 0.11, 0.08]), Math.PI / 2),
    turned(ring(0.11, 0.026, gold, [0.14, 0.1, -0.08]), Math.PI / 2),
    lathe(
      [
        [0.001, 0],
        [0.07, 0.01],
        [0.11, 0.08],
        [0.1, 0.08],
      ],
      gold,
      [0.3, 0.06, 0.1],
      16,
    ),
    lathe(
      [
        [0.08, 0],
        [0.07, 0.09],
        [0.001, 0.19],
      ],
      gold,
      [-0.3, 0.07, -0.18],
      14,
    ),
  );
  for (let panther = 0; panther < 46; panther++)
    room.add(
      turned(
        box(0.05, 0.018, 0.03, gold, -0.34 + 0.68 * chance(panther), 0.075, -0.26 + 0.54 * chance(panther + 60)),
        0,
        3 * chance(panther + 5),
      ),
    );
  room.position.set(0.3, 0, 0.85);
  room.scale.set(1.4, 1.15, 1.4);
  group.add(room);
  around(group, 46, WIDE + 0.07, (px, pz, angle) => {
    const block = box(0.22, 0.13 + 0.07 * chance(angle), 0.17, stone, px, 0.06, pz);
    return turned(block, 0, -angle + Math.PI / 2);
  });
  for (let standing = 0; standing < 5; standing++) {
    const tall = 0.62 - 0.07 * standing + 0.1 * chance(standing);
    const stele = battered([0.17, 0.12], [0.11, 0.08], tall, dull("#a89f90"), [
      2.28 + 0.04 * standing,
      0,
      0.9 - 0.42 * standing,
    ]);
    group.add(turned(stele, 0.04, 0.3 * standing, 0.05));
  }
  group.add(person([-0.6, 0, 2.4], 0.3, 0), person([-0.85, 0, 2.35], 0.3, 4), ground(2.85, "#a59f5c"));
  return [
    { text: "mound of earth and stones", pos: [-0.9, 0.66, 0.1] },
    { text: "chamber of logs, off the center", pos: [0.9, 0.45, 0.9] },
    { text: "gold", pos: [0.1, 0.14, 0.95] },
    { text: "standing stones", pos: [2.35, 0.5, 0.3] },
  ];
};
export default kurgan;
