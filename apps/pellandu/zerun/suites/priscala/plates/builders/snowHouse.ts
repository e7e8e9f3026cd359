import { BoxGeometry, Group, Mesh } from "three";
import {
  arc,
  type Builder,
  box,
  chance,
  cylinder,
  dull,
  lathe,
  MODEL_COLORS,
  type Pair,
  rod,
  slab,
  sphere,
  turned,
} from "../kit.ts";
import { ground, person } from "../scenery.ts";

const ROUND = 1.5;
/** How many blocks lie in each row. */
const ROWS = [14, 13, 12, 9, 6];

/** A dome of snow blocks that wind up to the middle. */
const snowHouse: Builder = (group) => {
  const snow = [
    dull("#eef3f8", { roughness: 0.75 }),
    dull("#d6e2ee", { roughness: 0.75 }),
    dull("#e3ecf5", { roughness: 0.75 }),
  ];
  const block = (around: Pair, up: Pair, of = snow[0]!, [out, inside] = [ROUND, ROUND - 0.2]) => {
    const shape = new BoxGeometry(1, 1, 1, 4, 2, 1);
    const places = shape.getAttribute("position");
    for (let point = 0; point < places.count; point++) {
      const angle = around[0] + (around[1] - around[0]) * (places.getX(point) + 0.5);
      const high = up[0] + (up[1] - up[0]) * (places.getY(point) + 0.5);
      const far = places.getZ(point) > 0 ? out : inside;
      places.setXYZ(
        point,
        far * Math.cos(high) * Math.sin(angle),
        far * Math.sin(high),
        far * Math.cos(high) * Math.cos(angle),
      );
    }
    shape.computeVertexNormals();
    return new Mesh(shape, of);
  };
  const top = 1.36;
  let one = 0;
  for (const [row, count] of ROWS.entries())
    for (let at = 0; at < count; at++) {
      const [low, high] = [(top / ROWS.length) * row, (top / ROWS.length) * (row + 1)];
      // Each row leans on the one before and ends a little higher than it began.
      const rise = (0.1 * at) / count;
      const width = (2 * Math.PI) / count;
      const from = at * width + 0.35 * row;
      const middle = (from + width / 2) % (2 * Math.PI);
      const isDoor = row === 0 && Math.min(middle, 2 * Math.PI - middle) < 0.2;
      if (!isDoor)
        group.add(
          block([from + 0.015, from + width - 0.015], [low - 0.06 + rise, high - 0.07 + rise], snow[one % 3], [
            ROUND + 0.03 * chance(one),
            ROUND - 0.2,
          ]),
        );
      one++;
    }
  group.add(
    lathe(arc([0, 0], ROUND - 0.05, [0, Math.PI / 2], 10), dull("#c4d4e4", { side: 2 })),
    lathe(
      [
        [0.001, ROUND + 0.01],
        [0.3, ROUND - 0.03],
        [0.34, ROUND - 0.12],
      ],
      snow[0]!,
      [],
      12,
    ),
  );
  // A tunnel keeps the warm air in.
  const vault = new Group();
  for (let hoop = 0; hoop < 3; hoop++)
    for (let at = 0; at < 5; at++) {
      const [from, to] = [(Math.PI / 5) * at, (Math.PI / 5) * (at + 1)];
      const outline: Pair[] = [
        [0.52, from + 0.02],
        [0.52, (from + to) / 2],
        [0.52, to - 0.02],
        [0.36, to - 0.02],
        [0.36, from + 0.02],
      ];
      vault.add(
        slab(
          outline.map(([far, angle]) => [far * Math.cos(angle), far * Math.sin(angle)] as const),
          0.3,
          snow[(at + hoop) % 3]!,
          [0, 0, 1.32 + 0.31 * hoop],
        ),
      );
    }
  const hole = cylinder(0.37, 0.37, 0.02, dull("#1b2734"), [0, 0, 1.75], 20);
  group.add(vault, turned(hole, Math.PI / 2));
  // A window of clear ice, a knife for snow, and a sled.
  const ice = box(0.34, 0.28, 0.03, dull("#8ec1dd", { roughness: 0.2 }));
  ice.position.set(1.06, 0.85, 0.72);
  group.add(turned(ice, -0.58, 0.97, 0.48));
  const wood = dull(MODEL_COLORS.timber);
  const sled = new Group();
  for (const side of [-0.16, 0.16]) sled.add(box(1.2, 0.07, 0.035, wood, 0, 0.05, side));
  for (let slat = 0; slat < 8; slat++) sled.add(box(0.07, 0.02, 0.42, dull("#a98256"), -0.5 + 0.14 * slat, 0.1, 0));
  sled.add(
    box(0.6, 0.16, 0.28, dull("#8a5f3f"), -0.1, 0.19, 0),
    rod([-0.55, 0.1, -0.16], [-0.68, 0.5, -0.16], 0.014, wood),
    rod([-0.55, 0.1, 0.16], [-0.68, 0.5, 0.16], 0.014, wood),
    rod([-0.68, 0.5, -0.16], [-0.68, 0.5, 0.16], 0.014, wood),
  );
  sled.position.set(1.75, 0, 1.15);
  group.add(turned(sled, 0, 0.5));
  const hunter = person([-1, 0, 1.75], 0.9, 7);
  hunter.add(
    sphere(0.13, dull("#8a6a4c"), [0, 0.91, -0.04], [10, 8]),
    rod([0.14, 0.45, 0.05], [0.2, 0.05, 0.2], 0.015, dull("#f0e8d8")),
  );
  group.add(hunter);
  for (const [x, z, turn] of [
    [-1.55, 1.35, 0.3],
    [-1.5, 1.65, 0.9],
  ] as const)
    group.add(turned(box(0.42, 0.24, 0.2, snow[2]!, x, 0.12, z), 0, turn));
  group.add(ground(2.55, "#dfe8f1"));
  return [
    { text: "blocks that wind up to the top", pos: [0.5, 1.3, 0.5] },
    { text: "low tunnel: warm air stays in", pos: [0, 0.45, 2.1] },
    { text: "window of ice", pos: [1.1, 0.86, 0.76] },
  ];
};
export default snowHouse;
