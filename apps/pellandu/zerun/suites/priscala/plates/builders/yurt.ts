import { Group } from "three";
import {
  type Builder,
  box,
  chance,
  cord,
  cylinder,
  dull,
  lathe,
  type Pair,
  ring,
  rod,
  sphere,
  type Triple,
  turned,
} from "../kit.ts";
import { fire, ground, person } from "../scenery.ts";

const [WIDE, WALL, TOP, CROWN] = [1.5, 0.86, 1.55, 0.34];
/** Here the felt is taken off. */
const BARE: Pair = [0.55, 1.5];

function horse([x, z]: Pair, color: string, turn: number): Group {
  const [coat, mane] = [dull(color), dull("#2f241b")];
  const animal = new Group();
  const [body, rump, head] = [
    sphere(0.2, coat, [0, 0.52, 0], [14, 10]),
    sphere(0.19, coat, [-0.22, 0.54, 0], [12, 9]),
    sphere(0.08, coat, [0.5, 0.72, 0], [10, 8]),
  ];
  body.scale.set(1.7, 0.95, 0.85);
  head.scale.set(1.75, 0.95, 0.8);
  const neck = turned(cylinder(0.075, 0.15, 0.36, coat, [0.32, 0.65, 0], 9), 0, 0, -0.85);
  neck.scale.z = 0.7;
  animal.add(
    body,
    rump,
    turned(head, 0, 0, -0.6),
    neck,
    cord(
      [
        [0.18, 0.74, 0],
        [0.32, 0.81, 0],
        [0.45, 0.83, 0],
      ],
      0.035,
      mane,
      8,
      6,
    ),
    cord(
      [
        [-0.38, 0.6, 0],
        [-0.48, 0.48, 0],
        [-0.47, 0.2, 0],
      ],
      0.035,
      mane,
      8,
      6,
    ),
  );
  for (const side of [-0.04, 0.04]) animal.add(cylinder(0.005, 0.025, 0.09, coat, [0.42, 0.84, side], 6));
  for (const [a, b] of [
    [0.2, 0.09],
    [0.2, -0.09],
    [-0.22, 0.09],
    [-0.22, -0.09],
  ] as const)
    animal.add(cylinder(0.045, 0.03, 0.45, coat, [a, 0.22, b], 7));
  animal.position.set(x, 0, z);
  return turned(animal, 0, turn);
}

/** A round tent of felt over a lattice; a part of its felt is taken off. */
const yurt: Builder = (group) => {
  const [felt, lining, wood, red] = [dull("#ece4d0", { side: 2 }), dull("#cfc3a6"), dull("#b5673a"), dull("#b5432c")];
  const covered: Pair = [BARE[0] + BARE[1], 2 * Math.PI - BARE[1]];
  group.add(
    lathe(
      [
        [WIDE + 0.02, 0],
        [WIDE + 0.04, WALL * 0.5],
        [WIDE + 0.02, WALL],
      ],
      felt,
      [],
      44,
      covered,
    ),
  );
  group.add(
    lathe(
      [
        [WIDE + 0.06, WALL - 0.06],
        [WIDE * 0.82, WALL + 0.2],
        [WIDE * 0.5, WALL + 0.45],
        [CROWN + 0.03, TOP],
      ],
      felt,
      [],
      44,
      covered,
    ),
  );
  for (const up of [0.28, 0.62])
    group.add(
      lathe(
        [
          [WIDE + 0.055, up - 0.022],
          [WIDE + 0.07, up],
          [WIDE + 0.055, up + 0.022],
        ],
        lining,
        [],
        44,
        covered,
      ),
    );
  group.add(
    lathe(
      [
        [WIDE + 0.075, WALL - 0.1],
        [WIDE + 0.08, WALL - 0.02],
      ],
      red,
      [],
      44,
      covered,
    ),
  );
  // The lattice folds together; poles lead from it to the crown.
  const on = (angle: number, up: number, far = WIDE): Triple => [far * Math.sin(angle), up, far * Math.cos(angle)];
  const laths = 46;
  for (let lath = 0; lath < laths; lath++)
    for (const lean of [-1, 1]) {
      const from = (lath / laths) * 2 * Math.PI;
      const isSeen = from > BARE[0] - 0.5 && from < BARE[0] + BARE[1] + 0.5;
      if (isSeen)
        group.add(
          cord([on(from, 0.02), on(from + lean * 0.2, WALL / 2), on(from + lean * 0.4, WALL)], 0.013, wood, 6, 5),
        );
    }
  const poles = 40;
  for (let pole = 0; pole < poles; pole++) {
    const angle = (pole / poles) * 2 * Math.PI;
    group.add(rod(on(angle, WALL - 0.02, WIDE - 0.01), on(angle, TOP, CROWN), 0.016, wood, 5));
  }
  group.add(turned(ring(CROWN, 0.045, red, [0, TOP + 0.02, 0], 2 * Math.PI, [8, 28]), Math.PI / 2));
  for (const angle of [0, Math.PI / 2])
    for (const off of [-0.08, 0.08]) {
      const [c, s] = [Math.cos(angle), Math.sin(angle)];
      group.add(
        cord(
          [
            [c * CROWN - s * off, TOP + 0.03, s * CROWN + c * off],
            [-s * off, TOP + 0.15, c * off],
            [-c * CROWN - s * off, TOP + 0.03, -s * CROWN + c * off],
          ],
          0.017,
          red,
          10,
          5,
        ),
      );
    }
  const door = new Group();
  door.add(
    box(0.72, 0.86, 0.08, red, 0, 0.43, 0),
    box(0.56, 0.72, 0.1, dull("#d58a3d"), 0, 0.41, 0),
    box(0.02, 0.72, 0.12, red, 0, 0.41, 0),
  );
  for (const x of [-0.14, 0.14]) door.add(ring(0.07, 0.014, dull("#3f6a78"), [x, 0.48, 0.06], 2 * Math.PI, [5, 4]));
  door.position.set(0, 0, WIDE + 0.02);
  group.add(door);
  // Inside: a fire, a chest, a bed.
  const hearth = fire();
  hearth.scale.setScalar(0.6);
  group.add(
    hearth,
    box(0.35, 0.26, 0.5, dull("#c76b32"), -0.95, 0.13, -0.5),
    box(0.5, 0.2, 1.1, dull("#7b4a5e"), 0.55, 0.1, -0.95),
    lathe(
      [
        [0.001, 0],
        [WIDE - 0.05, 0.004],
      ],
      dull("#a5523a"),
      [],
      32,
    ),
  );
  group.add(
    person([0.62, 0, 0.35], 0.62, 2, true),
    person([-1.05, 0, 2], 0.68, 3),
    horse([-2.05, 0.95], "#a5683c", 1.9),
    horse([-2.2, 0.2], "#d8c9ac", 2.3),
  );
  for (let sheep = 0; sheep < 5; sheep++) {
    const [x, z] = [1.9 + 0.35 * chance(sheep), -0.6 + 0.45 * sheep];
    const wool = sphere(0.13, dull("#efe7d6"), [x, 0.19, z], [9, 7]);
    wool.scale.x = 1.35;
    group.add(
      wool,
      sphere(0.06, dull("#4a3b2e"), [x + 0.2, 0.24, z], [7, 5]),
      box(0.18, 0.12, 0.1, dull("#4a3b2e"), x, 0.06, z),
    );
  }
  group.add(ground(2.7, "#93a058"));
  return [
    { text: "crown: smoke out, light in", pos: [0, TOP + 0.1, 0] },
    { text: "lattice that folds together", pos: [1.45, 0.45, 0.4] },
    { text: "felt of sheep’s wool", pos: [-1.1, 1, 0.6] },
    { text: "door", pos: [0, 0.5, WIDE + 0.08] },
  ];
};
export default yurt;
