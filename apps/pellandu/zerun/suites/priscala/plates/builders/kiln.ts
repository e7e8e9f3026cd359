import { MeshBasicMaterial } from "three";
import {
  type Builder,
  chance,
  circle,
  cylinder,
  dull,
  floor,
  lathe,
  MODEL_COLORS,
  type Pair,
  ring,
  rod,
  turned,
} from "../kit.ts";
import { ground } from "../scenery.ts";

/** The cut through its wall: it is open to the front, so that one sees what burns and what is fired. */
const OPEN: Pair = [0.75, 2 * Math.PI - 1.5];
const JAR: readonly Pair[] = [
  [0.001, 0],
  [0.1, 0.01],
  [0.19, 0.14],
  [0.18, 0.26],
  [0.09, 0.35],
  [0.12, 0.41],
  [0.1, 0.41],
  [0.06, 0.34],
];
const BOWL: readonly Pair[] = [
  [0.001, 0],
  [0.08, 0.01],
  [0.2, 0.15],
  [0.18, 0.15],
  [0.07, 0.04],
  [0.001, 0.03],
];

/** A pottery kiln whose fire draws upwards, cut open. */
const kiln: Builder = (group) => {
  const clay = dull("#b9764d", { side: 2 });
  const inside = dull("#7c3f27", { side: 2 });
  const fired = dull(MODEL_COLORS.terracotta);
  const raw = dull("#b49a78");
  const wood = dull(MODEL_COLORS.timber);
  const wall: Pair[] = [
    [1.12, 0],
    [1.16, 0.55],
    [1.12, 1.05],
    [0.95, 1.5],
    [0.66, 1.85],
    [0.4, 2.05],
    [0.33, 2.2],
    [0.33, 2.62],
  ];
  const lining: Pair[] = wall.map(([radius, height]) => [radius - 0.14, height]);
  group.add(
    lathe(wall, clay, [], 40, OPEN),
    lathe(lining, inside, [], 40, OPEN),
    lathe([wall.at(-1)!, lining.at(-1)!], clay, [], 40, OPEN),
  );
  // Where the wall is cut one sees how thick it is.
  for (const angle of [OPEN[0], OPEN[0] + OPEN[1]]) {
    const face = floor(
      [...wall, ...lining.toReversed()].map(([radius, height]) => [radius, -height]),
      0.01,
      dull("#c98a5e", { side: 2 }),
    );
    face.rotation.set(0, angle - Math.PI / 2, 0);
    group.add(face);
  }
  // The grate carries the pots; heat comes up through its holes.
  const holes = Array.from({ length: 17 }, (_, hole) => {
    const [far, angle] = hole < 6 ? [0.36, hole * 1.047] : [0.74, hole * 0.571];
    return circle(0.07, 8, [far * Math.cos(angle), far * Math.sin(angle)]);
  });
  group.add(floor(circle(1.02, 40), 0.1, fired, [0, 0.66, 0], holes));
  for (const [x, z] of [
    [0.5, 0.3],
    [-0.5, 0.3],
    [0, -0.55],
  ] as const)
    group.add(cylinder(0.09, 0.12, 0.66, clay, [x, 0.33, z], 8));
  for (let pot = 0; pot < 8; pot++) {
    const [far, angle] = pot ? [0.58, pot * 0.898] : [0, 0];
    const own = lathe(pot % 3 === 2 ? BOWL : JAR, fired, [far * Math.sin(angle), 0.76, far * Math.cos(angle)], 14);
    own.scale.setScalar(0.95 + 0.15 * chance(pot));
    group.add(own);
  }
  for (const [x, z] of [
    [0.25, 0.2],
    [-0.27, 0.16],
    [0, -0.28],
  ] as const)
    group.add(lathe(JAR, fired, [x, 1.17, z], 14));
  const [glow, hot] = [new MeshBasicMaterial({ color: "#ff7a2a" }), new MeshBasicMaterial({ color: "#ffc04a" })];
  for (let tongue = 0; tongue < 9; tongue++) {
    const [far, angle] = [tongue ? 0.3 + 0.25 * chance(tongue) : 0, tongue * 0.7 - 1];
    const flame = lathe(
      [
        [0.001, 0],
        [0.12, 0.1],
        [0.1, 0.25],
        [0.001, 0.5],
      ],
      tongue % 2 ? glow : hot,
      [far * Math.sin(angle), 0.04, far * Math.cos(angle) + 0.1],
      7,
    );
    flame.scale.y = 0.8 + 0.4 * chance(tongue + 3);
    group.add(flame);
  }
  for (let log = 0; log < 5; log++)
    group.add(rod([-0.35 + 0.17 * log, 0.06, 1.75 - 0.05 * log], [-0.25 + 0.13 * log, 0.1, 0.35], 0.055, wood, 7));
  for (let log = 0; log < 9; log++) {
    const [row, at] = log < 4 ? [0, log] : log < 7 ? [1, log - 4] : [2, log - 7];
    const z = -0.3 + 0.2 * at + 0.1 * row;
    group.add(rod([-2.05, 0.1 + 0.17 * row, z], [-1.35, 0.1 + 0.17 * row, z + 0.04], 0.095, wood, 8));
  }
  for (let pot = 0; pot < 5; pot++)
    group.add(lathe(pot % 2 ? BOWL : JAR, raw, [1.62 + 0.34 * (pot % 2), 0, -0.5 + 0.36 * pot], 14));
  group.add(
    turned(ring(1.13, 0.05, clay, [0, 0.03, 0], 2 * Math.PI - 1.5), Math.PI / 2, 0, -Math.PI / 2 + 2.32),
    ground(2.4, "#8f7350"),
  );
  return [
    { text: "floor with holes under the pots", pos: [0.3, 0.85, 0.8] },
    { text: "chimney, imagined", pos: [0, 2.6, 0] },
    { text: "fire below", pos: [-0.1, 0.25, 1] },
    { text: "pots drying", pos: [1.8, 0.35, 0.3] },
  ];
};
export default kiln;
