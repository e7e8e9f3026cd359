import { Group } from "three";
import {
  type Builder,
  box,
  cylinder,
  dull,
  type LabelSpec,
  lathe,
  MODEL_COLORS,
  material,
  sheet,
  sides,
  sphere,
  turned,
} from "../kit.ts";
import { ground, people, person, stairs } from "../scenery.ts";

/** A roof over a building of so many sides: it sags a little, and its corners turn up. */
function roof(
  sides: number,
  [inner, outer]: readonly [number, number],
  rise: number,
  lift: number,
  of: ReturnType<typeof dull>,
) {
  const wedge = (2 * Math.PI) / sides;
  return sheet(
    (across, along) => {
      const angle = across * 2 * Math.PI;
      // A side looks to the front, as of the walls below.
      const off = ((angle + wedge / 2) % wedge) - wedge / 2;
      const corner = Math.abs(off) / (wedge / 2);
      const flat = Math.cos(wedge / 2) / Math.cos(off);
      const radius = (inner + (outer - inner) * along) * flat;
      return [
        radius * Math.sin(angle),
        rise * (1 - along) ** 1.5 + lift * corner ** 5 * along ** 2,
        radius * Math.cos(angle),
      ];
    },
    [sides * 8, 8],
    of,
  );
}

/** Five floors of wood with eight sides, after the tower of Yingxian. */
function timberTower(group: Group): readonly LabelSpec[] {
  const [red, dark, tile, pale] = [dull("#9a4a30"), dull("#5f3524"), dull("#5d6b60", { side: 2 }), dull("#d8c19a")];
  const under = dull("#7b4a30", { side: 2 });
  group.add(
    turned(cylinder(1.55, 1.62, 0.16, dull("#b3a68c"), [0, 0.08, 0], 8), 0, Math.PI / 8),
    turned(cylinder(1.3, 1.36, 0.14, dull("#c2b69b"), [0, 0.22, 0], 8), 0, Math.PI / 8),
  );
  sides(group, 2, (side) => side.add(stairs([0, 0, 1.78], 0.4, 0.28, 0.5, 5, pale)));
  let [y, size] = [0.29, 1];
  for (let floor = 0; floor < 5; floor++) {
    const tall = floor ? 0.31 : 0.46;
    const half = Math.cos(Math.PI / 8);
    group.add(turned(cylinder(size * 0.8, size * 0.82, tall, red, [0, y + tall / 2, 0], 8), 0, Math.PI / 8));
    sides(group, 8, (face, side) => {
      const out = size * 0.81 * half;
      const wide = size * 0.62;
      for (let post = -1; post <= 1; post++)
        face.add(cylinder(0.022, 0.022, tall, dark, [post * wide * 0.33, tall / 2, out + 0.01], 6));
      face.add(box(wide * 0.28, tall * 0.72, 0.012, side % 2 ? pale : dark, 0, tall * 0.42, out + 0.01));
      // Arms of wood, three upon each other, carry the eaves.
      for (let arm = -2; arm <= 2; arm++)
        for (let level = 0; level < 3; level++)
          face.add(
            box(
              0.05 + 0.03 * level,
              0.028,
              0.08 + 0.075 * level,
              level % 2 ? dark : dull("#b56a42"),
              arm * wide * 0.235,
              tall + 0.02 + 0.032 * level,
              out + 0.03 + 0.035 * level,
            ),
          );
      if (floor)
        for (const up of [0.02, 0.085]) face.add(box(size * 0.78, 0.014, 0.014, pale, 0, up + 0.015, out + 0.13));
      face.position.y = y;
    });
    if (floor) group.add(turned(cylinder(size * 0.96, size * 0.93, 0.035, dark, [0, y - 0.005, 0], 8), 0, Math.PI / 8));
    y += tall + 0.11;
    const [low, high] = [
      roof(8, [size * 0.7, size * 1.24], 0.16, 0.07, tile),
      roof(8, [size * 0.7, size * 1.22], 0.08, 0.07, under),
    ];
    low.position.y = y;
    high.position.y = y - 0.02;
    group.add(low, high);
    y += floor === 4 ? 0.1 : 0.17;
    size *= 0.9;
  }
  const top = roof(8, [0.02, size * 1.26], 0.4, 0.05, tile);
  top.position.y = y - 0.08;
  const iron = material("#6f6a60", { metalness: 0.7, roughness: 0.4 });
  group.add(
    top,
    lathe(
      [
        [0.1, 0],
        [0.13, 0.06],
        [0.05, 0.1],
        [0.05, 0.14],
        [0.11, 0.18],
        [0.04, 0.24],
        [0.02, 0.26],
        [0.02, 0.62],
        [0.001, 0.7],
      ],
      iron,
      [0, y + 0.3, 0],
      12,
    ),
  );
  for (let hoop = 0; hoop < 4; hoop++)
    group.add(cylinder(0.085 - 0.014 * hoop, 0.085 - 0.014 * hoop, 0.016, iron, [0, y + 0.6 + 0.075 * hoop, 0], 14));
  people(group, 0.2, 0, [
    [0.5, 1.9, 1],
    [0.7, 1.85, 0],
    [-1.1, 1.7, 4],
  ]);
  group.add(ground(2.2, "#9aa06b"));
  return [
    { text: "eaves keep the rain off the wood", pos: [0.95, 1.05, 0.9] },
    { text: "arms of wood, joined without nails", pos: [-0.55, 1.4, 0.75] },
    { text: "iron spire", pos: [0, y + 0.8, 0] },
    { text: "one floor upon the other", pos: [0.3, 2, 0.6] },
  ];
}

/** Granite, cut as if it were wood. */
function stoneTower(group: Group): readonly LabelSpec[] {
  const [granite, pale, dark] = [dull("#b3aa9a"), dull("#c2baa9"), dull("#9a9182")];
  let y = 0;
  for (const [wide, tall] of [
    [1.75, 0.34],
    [1.42, 0.42],
  ] as const) {
    group.add(
      box(wide, tall, wide, granite, 0, y + tall / 2, 0),
      box(wide + 0.14, 0.07, wide + 0.14, pale, 0, y + tall + 0.035, 0),
      box(wide + 0.1, 0.06, wide + 0.1, dark, 0, y + 0.03, 0),
    );
    sides(group, 4, (face) => {
      for (const x of [-0.47, -0.16, 0.16, 0.47]) face.add(box(0.07, tall, 0.03, pale, x * wide, tall / 2, wide / 2));
      face.position.y = y;
    });
    y += tall + 0.07;
  }
  let size = 1;
  for (let floor = 0; floor < 5; floor++) {
    const tall = floor ? 0.19 : 0.42;
    const wide = size * 0.88;
    group.add(box(wide, tall, wide, granite, 0, y + tall / 2, 0));
    for (const x of [-1, 1])
      for (const z of [-1, 1])
        group.add(box(0.08, tall, 0.08, pale, x * (wide / 2 - 0.03), y + tall / 2, z * (wide / 2 - 0.03)));
    y += tall;
    // Under each roof lie steps; its upper side slopes, and its corners rise.
    for (let step = 0; step < 4; step++)
      group.add(
        box(
          wide + 0.07 + 0.075 * step,
          0.028,
          wide + 0.07 + 0.075 * step,
          step % 2 ? granite : dark,
          0,
          y + 0.014 + 0.028 * step,
          0,
        ),
      );
    y += 0.112;
    const half = (wide + 0.5) / 2;
    const slope = roof(4, [wide * 0.5, half * Math.SQRT2], 0.15, 0.05, dull("#a9a090", { side: 2 }));
    const edge = box(half * 2, 0.05, half * 2, granite, 0, y + 0.02, 0);
    slope.position.y = y + 0.045;
    group.add(slope, edge, box(wide * 0.78, 0.06, wide * 0.78, pale, 0, y + 0.17, 0));
    y += 0.19;
    size *= 0.87;
  }
  group.add(
    lathe(
      [
        [0.17, 0],
        [0.19, 0.06],
        [0.1, 0.1],
        [0.15, 0.17],
        [0.15, 0.21],
        [0.06, 0.25],
        [0.03, 0.28],
        [0.03, 0.56],
        [0.001, 0.6],
      ],
      dark,
      [0, y, 0],
      14,
    ),
    ...[0.36, 0.44, 0.52].map((up, at) =>
      cylinder(0.1 - 0.02 * at, 0.1 - 0.02 * at, 0.025, granite, [0, y + up, 0], 14),
    ),
  );
  // A stone lantern, and someone who walks around the tower.
  const lamp = new Group();
  lamp.add(
    cylinder(0.16, 0.2, 0.08, granite, [0, 0.04, 0], 8),
    cylinder(0.05, 0.06, 0.4, pale, [0, 0.28, 0], 8),
    cylinder(0.15, 0.09, 0.07, granite, [0, 0.5, 0], 8),
    box(0.16, 0.18, 0.16, pale, 0, 0.62, 0),
    box(0.07, 0.11, 0.17, dull(MODEL_COLORS.hollow), 0, 0.62, 0),
    box(0.17, 0.11, 0.07, dull(MODEL_COLORS.hollow), 0, 0.62, 0),
    cylinder(0.04, 0.2, 0.11, granite, [0, 0.76, 0], 8),
    sphere(0.04, pale, [0, 0.84, 0], [8, 6]),
  );
  lamp.position.set(0.35, 0, 1.5);
  group.add(lamp, person([1.35, 0, 0.75], 0.42, 1), person([-1.1, 0, 1.25], 0.42, 4), ground(1.95, "#a79d78"));
  return [
    { text: "roofs of granite, cut like eaves", pos: [0.55, 1.9, 0.45] },
    { text: "relics and texts were walled in", pos: [-0.3, 1.55, 0.44] },
    { text: "stone lantern", pos: [0.35, 0.7, 1.5] },
  ];
}

const pagoda: Builder = (group, variant) => (variant === "korea" ? stoneTower(group) : timberTower(group));
export default pagoda;
