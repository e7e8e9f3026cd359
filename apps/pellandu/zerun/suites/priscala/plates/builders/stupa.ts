import { Group } from "three";
import {
  around,
  type Builder,
  box,
  cord,
  cylinder,
  dull,
  lathe,
  MODEL_COLORS,
  material,
  type Pair,
  rod,
  sides,
  turned,
} from "../kit.ts";
import { ground, person } from "../scenery.ts";

/** The great dome of Sanchi with its railing, and one of the four gateways. */
const stupa: Builder = (group) => {
  const [stone, pale, worn, gilt] = [
    dull("#cdae86"),
    dull("#d6ba92"),
    dull("#b4936c"),
    material(MODEL_COLORS.gilt, { metalness: 0.6, roughness: 0.4 }),
  ];
  const z = -0.35;
  // Courses of stone; the dome is flat on top.
  const dome: Pair[] = Array.from({ length: 15 }, (_, at) => {
    const angle = (at / 14) * 1.24;
    return [1.34 * Math.cos(angle), 0.5 + 1.3 * Math.sin(angle)];
  });
  for (let course = 0; course < 14; course++) {
    const [a, b] = [dome[course]!, dome[course + 1]!];
    group.add(
      lathe(
        [
          [a[0], a[1]],
          [b[0] + 0.012, b[1]],
          [b[0], b[1]],
        ],
        course % 2 ? stone : pale,
        [0, 0, z],
        44,
      ),
    );
  }
  const top = dome.at(-1)![1];
  group.add(
    cylinder(dome.at(-1)![0], dome.at(-1)![0], 0.02, pale, [0, top, z], 32),
    cylinder(1.5, 1.56, 0.5, worn, [0, 0.25, z], 48),
    cylinder(1.56, 1.56, 0.05, pale, [0, 0.5, z], 48),
  );
  const fence = (count: number, radius: number, tall: number, y: number, gap = 0) => {
    const rail = new Group();
    for (let post = 0; post < count; post++) {
      const angle = ((post + 0.5) / count) * 2 * Math.PI;
      if (Math.cos(angle) > 1 - gap) continue;
      rail.add(
        turned(
          box(0.045, tall, 0.055, pale, radius * Math.sin(angle), y + tall / 2, radius * Math.cos(angle)),
          0,
          angle,
        ),
      );
    }
    const open = Math.acos(1 - gap) || 0;
    for (const up of [0.25, 0.52, 0.79, 1]) {
      const half = up === 1 ? 0.035 : 0.022;
      rail.add(
        lathe(
          [
            [radius - half, y + tall * up - half],
            [radius + half, y + tall * up - half],
            [radius + half, y + tall * up + half],
            [radius - half, y + tall * up + half],
            [radius - half, y + tall * up - half],
          ],
          stone,
          [],
          56,
          [open, 2 * Math.PI - 2 * open],
        ),
      );
    }
    rail.position.z = z;
    return rail;
  };
  group.add(fence(34, 1.52, 0.2, 0.52), fence(46, 2.12, 0.42, 0, 0.022));
  // On top a railed square, and three parasols: an honor for whoever lies below.
  sides(group, 4, (wall) => {
    for (let post = -2; post <= 2; post++) wall.add(box(0.035, 0.22, 0.035, pale, post * 0.13, 0.11, 0.26));
    for (const up of [0.06, 0.13, 0.21]) wall.add(box(0.56, 0.03, 0.03, stone, 0, up, 0.26));
    wall.position.set(0, top, z);
  });
  group.add(rod([0, top, z], [0, top + 0.82, z], 0.025, stone));
  for (const [up, radius] of [
    [0.36, 0.3],
    [0.56, 0.23],
    [0.74, 0.16],
  ] as const)
    group.add(
      lathe(
        [
          [radius, 0],
          [radius, 0.025],
          [radius * 0.6, 0.06],
          [0.001, 0.08],
        ],
        gilt,
        [0, top + up, z],
        24,
      ),
    );
  // The gateway: two pillars and three beams with rolled ends.
  const gate = new Group();
  for (const side of [-1, 1]) {
    gate.add(box(0.15, 0.95, 0.15, pale, side * 0.33, 0.475, 0), box(0.19, 0.14, 0.19, stone, side * 0.33, 1.02, 0));
    for (let band = 0; band < 4; band++) gate.add(box(0.17, 0.02, 0.17, worn, side * 0.33, 0.18 + 0.22 * band, 0));
  }
  for (let beam = 0; beam < 3; beam++) {
    const [y, half] = [1.16 + 0.26 * beam, 0.74 - 0.07 * beam];
    gate.add(
      cord(
        [
          [-half, y - 0.03, 0],
          [-half / 2, y + 0.02, 0],
          [0, y + 0.035, 0],
          [half / 2, y + 0.02, 0],
          [half, y - 0.03, 0],
        ],
        0.058,
        pale,
        20,
        8,
      ),
    );
    for (const side of [-1, 1])
      gate.add(
        turned(cylinder(0.085, 0.085, 0.13, stone, [side * half, y - 0.03, 0], 14), Math.PI / 2),
        turned(cylinder(0.04, 0.04, 0.14, worn, [side * half, y - 0.03, 0], 10), Math.PI / 2),
      );
    if (beam < 2) for (const x of [-0.33, -0.11, 0.11, 0.33]) gate.add(box(0.06, 0.15, 0.08, stone, x, y + 0.13, 0));
  }
  gate.add(
    turned(cylinder(0.1, 0.1, 0.03, gilt, [0, 1.86, 0], 16), Math.PI / 2),
    box(0.05, 0.13, 0.05, stone, 0, 1.77, 0),
  );
  gate.position.z = 2.05;
  group.add(gate, ground(2.75, "#b9a066"));
  around(group, 3, 2.4, (x, z2, angle) =>
    person([x * 0.75 + 0.2, 0, Math.abs(z2) * 0.35 + 1.75], 0.3, Math.round(angle * 2) + 1),
  );
  group.add(person([0, 0, 2.35], 0.3, 3));
  return [
    { text: "stone over a core of brick", pos: [-0.6, 1.5, 0.3] },
    { text: "three umbrellas", pos: [0, top + 0.78, z] },
    { text: "railing for those who walk around", pos: [-1.9, 0.35, 0.6] },
    { text: "gateway", pos: [0.5, 1.4, 2.05] },
  ];
};
export default stupa;
