import { Group } from "three";
import { inscription } from "../capitals.ts";
import {
  arc,
  type Builder,
  box,
  cord,
  cylinder,
  dull,
  lathe,
  material,
  ring,
  rod,
  slab,
  sphere,
  turned,
} from "../kit.ts";
import { ground, people } from "../scenery.ts";

const OPEN = 0.66;
const SPRING = 1.32;

/** An arch over a street, in honor of an emperor. */
const romanArch: Builder = (group) => {
  const [stone, pale, warm] = [dull("#cdbd9b"), dull("#e0d3b6"), dull("#bba983")];
  const bronze = material("#a87f3c", { metalness: 0.6, roughness: 0.4 });
  const [half, deep, top] = [1.62, 1.1, 2.35];
  const outline = [
    [-half, 0],
    [-half, top],
    [half, top],
    [half, 0],
    [OPEN, 0],
    [OPEN, SPRING],
    ...arc([0, SPRING], OPEN, [0, Math.PI], 20),
    [-OPEN, 0],
  ] as const;
  group.add(slab(outline, deep, stone, [0, 0, -deep / 2]));
  // Joints between the blocks.
  for (let course = 1; course < 9; course++)
    for (const side of [-1, 1])
      group.add(box(half - OPEN + 0.012, 0.012, deep + 0.012, warm, (side * (half + OPEN)) / 2, course * 0.26, 0));
  for (const side of [-1, 1]) {
    const z = side * (deep / 2);
    for (let wedge = 0; wedge < 13; wedge++) {
      const [from, to] = [(wedge / 13) * Math.PI + 0.012, ((wedge + 1) / 13) * Math.PI - 0.012];
      const out = wedge === 6 ? 0.3 : 0.2;
      const part = [...arc([0, SPRING], OPEN, [from, to], 3), ...arc([0, SPRING], OPEN + out, [to, from], 3)];
      group.add(slab(part, 0.06, wedge % 2 ? pale : stone, [0, 0, side > 0 ? z : z - 0.06]));
    }
    for (const x of [-1.42, -0.98, 0.98, 1.42]) {
      const front = z + side * 0.16;
      group.add(
        box(0.27, 0.42, 0.27, pale, x, 0.21, front),
        lathe(
          [
            [0.12, 0.42],
            [0.12, 0.47],
            [0.095, 0.5],
            [0.088, 0.55],
            [0.078, 1.98],
          ],
          pale,
          [x, 0, front],
          16,
        ),
        lathe(
          [
            [0.08, 1.95],
            [0.1, 2.02],
            [0.09, 2.06],
            [0.13, 2.15],
            [0.13, 2.19],
          ],
          warm,
          [x, 0, front],
          12,
        ),
        box(0.28, 0.26, 0.32, pale, x, 2.32, front),
      );
      for (let leaf = 0; leaf < 8; leaf++)
        group.add(
          sphere(
            0.025,
            pale,
            [x + 0.105 * Math.cos(leaf * 0.785), 2.07, front + 0.105 * Math.sin(leaf * 0.785)],
            [6, 5],
          ),
        );
    }
    for (const x of [-1.2, 1.2])
      group.add(
        box(0.2, 0.5, 0.03, warm, x, 1.35, z + side * 0.01),
        slab(arc([0, 0], 0.1, [0, Math.PI], 8), 0.03, warm, [x, 1.6, side > 0 ? z - 0.005 : z - 0.025]),
      );
  }
  group.add(
    box(3.4, 0.11, 1.3, pale, 0, 2.41, 0),
    box(3.5, 0.06, 1.42, warm, 0, 2.5, 0),
    box(3.15, 0.72, 1.05, stone, 0, 2.88, 0),
    box(3.35, 0.09, 1.22, pale, 0, 3.28, 0),
  );
  for (const side of [-1, 1]) {
    const panel = new Group();
    panel.add(box(2.6, 0.5, 0.02, pale, 0, 2.88, 0.53));
    const ink = dull("#6b4a2c");
    panel.add(
      inscription("IMP CAES L SEPTIMIO", 0.13, ink, [0, 2.93, 0.545]),
      inscription("SEVERO PIO PERTINACI AVG", 0.12, ink, [0, 2.72, 0.545]),
    );
    group.add(turned(panel, 0, side > 0 ? 0 : Math.PI));
  }
  // Four horses and the emperor's chariot.
  for (let at = 0; at < 4; at++) {
    const horse = new Group();
    const body = sphere(0.085, bronze, [0, 0.24, 0], [10, 8]);
    body.scale.set(0.8, 0.95, 1.75);
    const head = sphere(0.045, bronze, [0, 0.43, 0.26], [8, 6]);
    head.scale.z = 1.6;
    horse.add(
      body,
      cord(
        [
          [0, 0.28, 0.1],
          [0, 0.38, 0.17],
          [0, 0.45, 0.22],
        ],
        0.036,
        bronze,
        6,
        7,
      ),
      turned(head, 0.5),
    );
    for (const [x, z, far] of [
      [0.04, 0.11, 0.05],
      [-0.04, 0.11, 0.14],
      [0.04, -0.11, 0],
      [-0.04, -0.11, 0],
    ] as const)
      horse.add(rod([x, 0.2, z], [x, far, z + far * 0.7], 0.017, bronze, 5));
    horse.position.set(-0.36 + 0.24 * at, 3.32, 0.3);
    horse.rotation.y = 0.12 * (at - 1.5);
    group.add(horse);
  }
  group.add(
    lathe(
      [
        [0.15, 0],
        [0.17, 0.2],
        [0.16, 0.2],
      ],
      bronze,
      [0, 3.38, -0.18],
      14,
    ),
    ...[-0.2, 0.2].map((x) => turned(ring(0.09, 0.016, bronze, [x, 3.42, -0.2], 2 * Math.PI, [5, 16]), 0, Math.PI / 2)),
    cylinder(0.05, 0.08, 0.28, bronze, [0, 3.62, -0.18], 8),
    sphere(0.048, bronze, [0, 3.81, -0.18], [8, 7]),
  );
  group.add(box(1.2, 0.012, 4.4, dull("#a99a7c"), 0, 0.006, 0), ground(2.6));
  people(group, 0.3, 0.01, [
    [0.15, 1.5, 1],
    [-0.2, 1.7, 0],
    [0.1, 0.1, 4],
    [1.3, 1.35, 2],
  ]);
  return [
    { text: "one way through", pos: [0, 1.1, 0.55] },
    { text: "columns that carry nothing", pos: [1.42, 1.2, 0.8] },
    { text: "to the emperor Septimius Severus", pos: [-0.7, 2.95, 0.56] },
    { text: "chariot of bronze, imagined", pos: [0.1, 3.6, 0.2] },
  ];
};
export default romanArch;
