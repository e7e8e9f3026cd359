import { type Builder, chance, cone, dull, lathe, MODEL_COLORS, rod, sphere, turned } from "../kit.ts";
import { person } from "../scenery.ts";
import { type Hull, hull, sea } from "../vessel.ts";

/** A long dugout on the river with its load, poled along. */
const canoe: Builder = (group) => {
  const [wood, inside, seam] = [dull("#7a5230", { side: 2 }), dull("#9a6d42"), dull("#5a3c1e")];
  const shape: Hull = {
    ends: [-2.75, 2.75],
    breadth: (at) => 0.36 * Math.sin(Math.PI * (0.015 + 0.97 * at)) ** 0.5,
    keel: (at) => -0.1 + 0.75 * Math.max(0, Math.abs(at - 0.5) - 0.36) * 2,
    rail: (at) => 0.3 + 0.34 * Math.max(0, Math.abs(at - 0.5) - 0.25) ** 1.5 * 9,
    round: 1.6,
  };
  group.add(hull(shape, wood, inside, seam, { seams: [], below: 0.2, rim: 0.03 }));
  const [clay, basket, grain] = [dull("#b5653f"), dull("#c9a15a"), dull("#d9c08a")];
  const pot = [
    [0.001, 0],
    [0.13, 0.03],
    [0.2, 0.17],
    [0.15, 0.3],
    [0.09, 0.34],
    [0.12, 0.39],
    [0.08, 0.38],
  ] as const;
  for (let at = 0; at < 4; at++) group.add(lathe(pot, clay, [-0.95 + 0.36 * at, 0.1, 0.02 * (at % 2)], 14));
  for (let at = 0; at < 3; at++)
    group.add(
      lathe(
        [
          [0.001, 0],
          [0.15, 0],
          [0.22, 0.2],
          [0.2, 0.2],
        ],
        basket,
        [0.6 + 0.42 * at, 0.12, 0],
        14,
      ),
      cone(0.2, 0.16, grain, [0.6 + 0.42 * at, 0.38, 0], 14),
    );
  // He stands and pushes; she steers.
  const [front, back] = [person([2, 0.28, 0], 0.95, 4), person([-2, 0.22, 0], 0.95, 2, true)];
  group.add(turned(front, 0, Math.PI / 2), turned(back, 0, Math.PI / 2));
  group.add(rod([2.3, 1.75, 0.2], [1.55, -0.12, 0.62], 0.022, inside, 7));
  const blade = sphere(0.13, inside, [-2.5, -0.02, 0.55], [10, 8]);
  blade.scale.set(0.75, 1.6, 0.16);
  group.add(rod([-1.85, 0.72, 0.16], [-2.46, 0.08, 0.52], 0.022, inside, 7), turned(blade, 0.5, 0, -0.5));
  group.add(sea(3.15, 1.6, dull("#d5e0d8")));
  const reed = dull(MODEL_COLORS.crop);
  for (let stalk = 0; stalk < 46; stalk++) {
    const angle = 3.5 + 2.3 * chance(stalk);
    const far = 0.84 + 0.13 * chance(stalk + 50);
    const [x, z] = [3.15 * far * Math.cos(angle), 1.6 * far * Math.sin(angle)];
    const tall = 0.3 + 0.35 * chance(stalk + 9);
    group.add(rod([x, -0.02, z], [x + 0.1 * (chance(stalk + 3) - 0.5), tall, z], 0.013, reed, 4));
  }
  return [
    { text: "hollowed from one trunk", pos: [0.2, 0.2, 0.34] },
    { text: "steering paddle", pos: [-2.4, 0.15, 0.5] },
    { text: "grain and pots for the towns", pos: [-0.4, 0.45, 0] },
  ];
};
export default canoe;
