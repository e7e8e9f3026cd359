import { Group } from "three";
import {
  type Builder,
  battered,
  box,
  cone,
  dull,
  floor,
  lathe,
  MODEL_COLORS,
  type Pair,
  rectangle,
  sides,
  type Triple,
  turned,
  water,
} from "../kit.ts";
import { people, stairs, tree } from "../scenery.ts";

/** A temple like a mountain: five towers over galleries, in the middle of a moat. */
const angkor: Builder = (group) => {
  const [stone, pale, dark, roofOf] = [dull("#a39a82"), dull("#b9af95"), dull("#857a66"), dull("#8d8675")];
  /** Rings that narrow like the leaves of a bud, each with a crown of points. */
  const tower = ([x, y, z]: Triple, tall: number, wide: number) => {
    const built = new Group();
    built.add(box(wide * 1.5, tall * 0.3, wide * 1.5, stone, 0, tall * 0.15, 0));
    sides(built, 4, (porch) =>
      porch.add(
        box(wide * 0.62, tall * 0.22, wide * 0.5, pale, 0, tall * 0.11, wide * 0.85),
        box(wide * 0.28, tall * 0.16, 0.02, dull(MODEL_COLORS.hollow), 0, tall * 0.085, wide * 1.105),
        battered([wide * 0.7, wide * 0.56], [wide * 0.08, wide * 0.5], tall * 0.1, roofOf, [
          0,
          tall * 0.22,
          wide * 0.85,
        ]),
      ),
    );
    const tiers = 7;
    for (let tier = 0; tier < tiers; tier++) {
      const bud = (at: number) => wide * (0.86 * Math.cos((at / tiers) * 1.32) ** 0.72);
      const [from, low, high] = [tall * (0.3 + (0.62 * tier) / tiers), bud(tier), bud(tier + 1)];
      const step = (tall * 0.62) / tiers;
      const ring: Pair[] = [
        [low * 0.92, 0],
        [low * 0.95, step * 0.6],
        [low * 1.05, step * 0.68],
        [low * 1.02, step * 0.86],
        [high * 0.9, step],
      ];
      built.add(lathe(ring, tier % 2 ? stone : pale, [0, from, 0], 12));
      for (let leaf = 0; leaf < 12; leaf++) {
        const angle = (leaf / 12) * 2 * Math.PI;
        built.add(
          cone(
            low * 0.12,
            step * 0.75,
            stone,
            [low * 0.98 * Math.sin(angle), from + step * 1.1, low * 0.98 * Math.cos(angle)],
            4,
          ),
        );
      }
    }
    built.add(
      lathe(
        [
          [wide * 0.24, 0],
          [wide * 0.28, tall * 0.03],
          [wide * 0.12, tall * 0.06],
          [0.001, tall * 0.13],
        ],
        pale,
        [0, tall * 0.91, 0],
        10,
      ),
    );
    built.position.set(x, y, z);
    return built;
  };
  /** A long vaulted hall, open to one side through its pillars. */
  const gallery = ([x, y, z]: Triple, long: number, turn: number) => {
    const hall = new Group();
    const vault = lathe(
      [
        [0.12, 0],
        [0.12, long],
      ],
      roofOf,
      [long / 2, 0.2, 0],
      10,
    );
    hall.add(box(long, 0.2, 0.11, dark, 0, 0.1, 0), turned(vault, 0, 0, Math.PI / 2));
    for (let pillar = 0; pillar < long / 0.12; pillar++)
      hall.add(box(0.028, 0.2, 0.03, pale, -long / 2 + 0.06 + 0.12 * pillar, 0.1, 0.1));
    hall.position.set(x, y, z);
    return turned(hall, 0, turn);
  };
  const terraces = [
    [4, 3.4, 0.16],
    [2.9, 2.5, 0.34],
    [1.85, 1.75, 0.5],
  ] as const;
  let y = 0;
  for (const [wide, deep, tall] of terraces) {
    group.add(
      battered([wide, deep], [wide - 0.1, deep - 0.1], tall, stone, [0, y, -0.25]),
      box(wide - 0.04, 0.03, deep - 0.04, pale, 0, y + tall, -0.25),
    );
    y += tall;
    const [w, d] = [wide - 0.3, deep - 0.3];
    group.add(
      gallery([0, y, -0.25 + d / 2], w, 0),
      gallery([0, y, -0.25 - d / 2], w, Math.PI),
      gallery([w / 2, y, -0.25], d, Math.PI / 2),
      gallery([-w / 2, y, -0.25], d, -Math.PI / 2),
    );
    if (wide < 3.5 && wide > 2)
      for (const a of [-1, 1])
        for (const b of [-1, 1]) group.add(tower([(a * w) / 2, y, -0.25 + (b * d) / 2], 0.62, 0.14));
    group.add(stairs([0, y - tall, -0.25 + deep / 2 + tall * 0.75], 0.3, tall, tall * 0.8, 8, pale));
  }
  for (const x of [-0.72, 0.72]) for (const z of [-0.67, 0.67]) group.add(tower([x, y, z - 0.25], 1.02, 0.24));
  group.add(tower([0, y, -0.25], 1.62, 0.34));
  // The way over the water.
  group.add(
    box(0.5, 0.12, 1.55, pale, 0, 0.03, 2.2),
    ...[-0.27, 0.27].map((x) => box(0.05, 0.07, 1.5, stone, x, 0.13, 2.2)),
    floor(rectangle(5.6, 5.6), 0.03, water(1), [0, -0.08, 0]),
    floor(rectangle(6, 6), 0.16, dull("#8a9a5a"), [0, -0.14, 0], [rectangle(5.5, 5.5)]),
    floor(rectangle(4.5, 4), 0.09, dull("#8a9a5a"), [0, -0.09, -0.2]),
    floor(rectangle(6, 6), 0.02, dull(MODEL_COLORS.soil), [0, -0.15, 0]),
  );
  const [leaves, bark] = [dull("#56753c"), dull(MODEL_COLORS.timber)];
  for (let at = 0; at < 22; at++) {
    const side = at % 2 ? 1 : -1;
    group.add(tree([side * 2.13, 0, -2 + 0.34 * (at >> 1)], 0.3, leaves, bark, at));
  }
  people(group, 0.13, 0.09, [
    [0.05, 2.5, 0],
    [-0.1, 2.3, 1],
    [0.1, 1.9, 4],
  ]);
  return [
    { text: "five towers: the peaks of Mount Meru", pos: [0.1, y + 1.6, -0.25] },
    { text: "shaped like a lotus bud", pos: [0.85, y + 0.75, 0.5] },
    { text: "galleries full of reliefs", pos: [-1.4, 0.35, 1.35] },
    { text: "moat", pos: [-2.5, -0.04, 1.6] },
  ];
};
export default angkor;
