import { Group } from "three";
import { type Builder, chance, dull, MODEL_COLORS, rod, sheet, turned } from "../kit.ts";
import { person, tree } from "../scenery.ts";

/** Bank outside, ditch inside; a way leads across both towards the front. */
const rise = (far: number, across: number): number => {
  const bump = (middle: number, wide: number, high: number) => high * Math.exp(-(((far - middle) / wide) ** 2));
  const way = Math.exp(-((across / 0.2) ** 4));
  return (bump(1.62, 0.13, 0.16) - bump(1.32, 0.15, 0.3)) * (1 - way);
};

/** A ring of ditch and bank in a clearing, with forest all around. */
const earthRing: Builder = (group) => {
  const [grass, soil, way] = [dull("#8aa052"), dull("#a4623a"), dull("#c9935c", { side: 2 })];
  const zones = [
    [0, 1.1, grass],
    [1.1, 1.78, soil],
    [1.78, 3.1, dull("#6d8645")],
  ] as const;
  for (const [from, to, of] of zones)
    group.add(
      sheet(
        (across, along) => {
          const angle = across * 2 * Math.PI;
          const far = from + (to - from) * along;
          const [x, z] = [far * Math.cos(angle), far * Math.sin(angle)];
          return [x, rise(far, z > 0 ? x : 9), z];
        },
        [90, from === 1.1 ? 16 : 4],
        of,
      ),
    );
  group.add(sheet((across, along) => [0.34 * (across - 0.5), 0.014, 0.6 + 2.48 * along], [1, 4], way));
  group.add(
    sheet(
      (across, along) => [3.1 * Math.cos(across * 2 * Math.PI), -0.14 * along, 3.1 * Math.sin(across * 2 * Math.PI)],
      [60, 1],
      soil,
    ),
  );
  const [leaves, deep, bark] = [dull("#3f6b35"), dull("#2f5530"), dull(MODEL_COLORS.timber)];
  for (let grown = 0; grown < 86; grown++) {
    const angle = grown * 2.39996;
    const far = Math.sqrt(3.85 + 5.2 * ((grown * 0.618) % 1));
    const [x, z] = [far * Math.cos(angle), far * Math.sin(angle)];
    if (z > 0 && Math.abs(x) < 0.28) continue;
    if (grown % 6) group.add(tree([x, 0, z], 0.62 + 0.25 * chance(grown), grown % 2 ? leaves : deep, bark, grown));
    else {
      const palm = new Group();
      palm.add(rod([0, 0, 0], [0.05, 0.85, 0], 0.022, bark, 5));
      for (let frond = 0; frond < 7; frond++)
        palm.add(
          turned(
            sheet(
              (across, along) => [
                0.38 * along,
                0.85 + 0.16 * along - 0.42 * along ** 2,
                (across - 0.5) * 0.14 * (1.1 - along),
              ],
              [1, 3],
              dull("#5f8a3c", { side: 2 }),
            ),
            0,
            frond * 0.9 + grown,
          ),
        );
      palm.position.set(x, 0, z);
      group.add(palm);
    }
  }
  for (let one = 0; one < 12; one++)
    group.add(person([0.42 * Math.cos(one * 0.52), 0, 0.42 * Math.sin(one * 0.52)], 0.14, one));
  group.add(person([0.05, 0, 1.5], 0.14, 2), person([-0.06, 0, 1.9], 0.14, 4));
  return [
    { text: "ditch, up to 12 m wide", pos: [1.1, -0.2, 0.75] },
    { text: "bank of earth", pos: [-1.45, 0.15, 0.72] },
    { text: "way in", pos: [0, 0.02, 1.6] },
    { text: "forest close around it", pos: [2.1, 0.6, -1] },
  ];
};
export default earthRing;
