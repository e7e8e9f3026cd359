import { Group } from "three";
import {
  type Builder,
  battered,
  box,
  chance,
  cylinder,
  dull,
  lathe,
  MODEL_COLORS,
  material,
  ring,
  slab,
  sphere,
  turned,
} from "../kit.ts";
import { ground, people } from "../scenery.ts";

const TIERS = 6;
const NICHES = [6, 5, 4, 3, 3, 3];
const PAINTS = ["#d98a5a", "#7fb0a8", "#e3b95c", "#c76b62", "#8fa7c4", "#e8d8b5"];

/** A temple's gate: story upon story of niches and figures, under a long vault. */
const gopuram: Builder = (group) => {
  const [granite, plaster, pale, hollow] = [dull("#9a8a70"), dull("#cfae7e"), dull("#e3caa0"), dull("#4a3322")];
  const gilt = material(MODEL_COLORS.gilt, { metalness: 0.7, roughness: 0.3 });
  // Two floors of granite, with the way through.
  group.add(
    box(0.95, 0.95, 1.75, granite, -0.85, 0.475, 0),
    box(0.95, 0.95, 1.75, granite, 0.85, 0.475, 0),
    box(2.65, 0.24, 1.75, granite, 0, 1.05, 0),
    box(0.02, 0.95, 1.7, hollow, -0.37, 0.475, 0),
    box(0.02, 0.95, 1.7, hollow, 0.37, 0.475, 0),
  );
  for (const side of [-1, 1])
    for (const x of [-1.2, -0.95, -0.7, -0.48, 0.48, 0.7, 0.95, 1.2])
      group.add(box(0.07, 0.9, 0.05, dull("#ab9b80"), x, 0.47, side * 0.89));
  for (const up of [0.05, 0.5, 0.95])
    for (const x of [-0.85, 0.85]) group.add(box(1, 0.05, 1.82, dull("#ab9b80"), x, up, 0));
  group.add(box(2.78, 0.06, 1.88, pale, 0, 1.17, 0));
  let [y, wide, deep] = [1.2, 2.4, 1.55];
  const tall = 0.325;
  for (let tier = 0; tier < TIERS; tier++) {
    const above = [wide * 0.9, deep * 0.9] as const;
    group.add(
      battered([wide, deep], [wide * 0.95, deep * 0.95], tall, tier % 2 ? plaster : dull("#c39a6a"), [0, y, 0]),
      box(wide * 1.03, 0.035, deep * 1.03, pale, 0, y + tall, 0),
    );
    for (const side of [-1, 1]) {
      const count = NICHES[tier]!;
      for (let niche = 0; niche < count; niche++) {
        const x = ((niche + 0.5) / count - 0.5) * wide * 0.94;
        const z = (side * deep) / 2;
        const one = tier * 20 + niche;
        const of = dull(PAINTS[(one + (side > 0 ? 0 : 3)) % PAINTS.length]!);
        group.add(
          box(0.17, tall * 0.78, 0.04, hollow, x, y + tall * 0.45, z * 0.985),
          slab(
            [
              [-0.12, 0],
              [0.12, 0],
              [0.09, 0.07],
              [0, 0.1],
              [-0.09, 0.07],
            ],
            0.09,
            pale,
            [x, y + tall * 0.84, z - 0.045],
          ),
        );
        group.add(
          cylinder(0.028, 0.045, tall * 0.46, of, [x, y + tall * 0.26, z * 0.99 + side * 0.04], 8),
          sphere(0.034, of, [x, y + tall * 0.58, z * 0.99 + side * 0.04], [8, 6]),
        );
        for (const way of [-1, 1]) {
          const guard = dull(PAINTS[Math.floor(6 * chance(one + way * 7 + 30))]!);
          const gx = x + (way * wide * 0.94) / count / 2.4;
          if (Math.abs(gx) < wide * 0.49)
            group.add(
              cylinder(0.02, 0.033, tall * 0.4, guard, [gx, y + tall * 0.24, z + side * 0.03], 7),
              sphere(0.026, guard, [gx, y + tall * 0.52, z + side * 0.03], [7, 5]),
            );
        }
      }
      for (let niche = 0; niche < 2; niche++) {
        const z = (niche - 0.5) * deep * 0.5;
        const of = dull(PAINTS[(tier + niche + 2) % PAINTS.length]!);
        group.add(
          cylinder(0.03, 0.045, tall * 0.46, of, [(side * wide) / 2 + side * 0.01, y + tall * 0.26, z], 8),
          sphere(0.034, of, [(side * wide) / 2 + side * 0.01, y + tall * 0.58, z], [8, 6]),
        );
      }
    }
    y += tall + 0.02;
    [wide, deep] = above;
  }
  // The vault, with a face of rays at each end and a row of gilded jars on its ridge.
  const vault = turned(
    cylinder(deep * 0.5, deep * 0.5, wide * 0.96, plaster, [0, y + deep * 0.3, 0], 24),
    0,
    0,
    Math.PI / 2,
  );
  group.add(vault, box(wide, 0.1, deep, pale, 0, y + 0.04, 0));
  for (let rib = -4; rib <= 4; rib++)
    group.add(
      turned(
        ring(deep * 0.5, 0.016, pale, [rib * wide * 0.115, y + deep * 0.3, 0], 2 * Math.PI, [5, 24]),
        0,
        Math.PI / 2,
      ),
    );
  for (const side of [-1, 1]) {
    const end = new Group();
    end.add(ring(deep * 0.44, 0.05, pale, [], 2 * Math.PI, [6, 24]), sphere(0.09, dull("#c76b62"), [], [12, 8]));
    for (let ray = 0; ray < 9; ray++)
      end.add(sphere(0.035, gilt, [deep * 0.56 * Math.cos(ray * 0.39), deep * 0.56 * Math.sin(ray * 0.39), 0], [6, 5]));
    end.position.set((side * wide) / 2, y + deep * 0.3, 0);
    group.add(turned(end, 0, (side * Math.PI) / 2));
  }
  const jar = [
    [0.001, 0],
    [0.045, 0.02],
    [0.055, 0.06],
    [0.02, 0.1],
    [0.03, 0.13],
    [0.001, 0.23],
  ] as const;
  for (let finial = -2; finial <= 2; finial++)
    group.add(lathe(jar, gilt, [finial * wide * 0.2, y + deep * 0.79, 0], 10));
  people(group, 0.3, 0, [
    [0.1, 1.4, 0],
    [-0.15, 1.55, 3],
    [0.9, 1.5, 1],
    [-1, 1.35, 4],
    [0, 0.3, 2],
  ]);
  group.add(ground(2.2));
  return [
    { text: "stories full of figures", pos: [0.7, 2.1, 0.65] },
    { text: "vault", pos: [-0.3, y + 0.3, 0.35] },
    { text: "gilded jars", pos: [0.4, y + 0.85, 0] },
    { text: "the way to the temple", pos: [0, 0.5, 0.9] },
  ];
};
export default gopuram;
