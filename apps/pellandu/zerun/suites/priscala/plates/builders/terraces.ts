import { arc, type Builder, box, chance, dull, floor, MODEL_COLORS, type Pair, turned, water } from "../kit.ts";
import { corn, person } from "../scenery.ts";

const STEPS = 6;
const RISE = 0.34;

/** The edge of a terrace: a half round towards the front, its back cut straight. */
const edge = (wide: number, deep: number): Pair[] => [
  [-wide, -1.3],
  ...arc([0, -0.9], wide, [Math.PI, 0], 28, deep),
  [wide, -1.3],
];

/** A terraced hillside with a channel for its fields, cut open behind. */
const terraces: Builder = (group) => {
  const soil = [dull(MODEL_COLORS.soil), dull("#7a5a3a")];
  const stone = dull(MODEL_COLORS.fieldStone);
  const [leaf, cob] = [dull(MODEL_COLORS.crop, { side: 2 }), dull("#e3c15a")];
  const stream = water(1);
  for (let step = 0; step < STEPS; step++) {
    const [wide, deep] = [2.75 - 0.42 * step, 3 - 0.44 * step];
    const top = RISE * (step + 1);
    group.add(floor(edge(wide - 0.06, deep - 0.06), RISE, soil[step % 2]!, [0, RISE * step, 0]));
    // Dry stone: no two alike, and each row sits on the joints of the one below.
    const around = Math.round(15 * (wide + deep) * 0.5);
    for (let row = 0; row < 3; row++)
      for (let at = 0; at < around; at++) {
        const angle = (Math.PI * (at + 0.5 * (row % 2) + 0.25)) / around;
        const one = step * 1000 + row * 100 + at;
        const size = (Math.PI * (wide + deep)) / 2 / around;
        const block = box(size * (0.85 + 0.2 * chance(one)), RISE / 3 + 0.012, 0.13 + 0.06 * chance(one + 7), stone);
        block.position.set(
          wide * Math.cos(angle),
          RISE * step + (row + 0.5) * (RISE / 3),
          -0.9 + deep * Math.sin(angle),
        );
        group.add(turned(block, 0, Math.atan2(Math.cos(angle) / wide, Math.sin(angle) / deep)));
      }
    const plants = step === STEPS - 1 ? 5 : 15 - 2 * step;
    for (let at = 0; at < plants; at++) {
      const angle = (Math.PI * (at + 0.7)) / (plants + 0.4);
      if (Math.abs(angle - 2.25) < 0.13) continue;
      const far = step === STEPS - 1 ? 0.45 : 1;
      const [x, z] = [(wide - 0.25) * far * Math.cos(angle), -0.9 + (deep - 0.25) * far * Math.sin(angle)];
      group.add(corn([x, top, z], 0.42, leaf, cob, step * 20 + at));
    }
    // The water falls from field to field.
    const [out, down] = [Math.cos(2.25), Math.sin(2.25)];
    const [from, to] = [wide - 0.5, wide + 0.1].map(
      (far) => [far * out, -0.9 + (far + deep - wide) * down] as const,
    ) as [Pair, Pair];
    const bed = box(
      0.15,
      0.03,
      Math.hypot(to[0] - from[0], to[1] - from[1]),
      stream,
      (from[0] + to[0]) / 2,
      top + 0.01,
      (from[1] + to[1]) / 2,
    );
    const fall = box(0.15, RISE + 0.02, 0.04, stream, to[0], top - RISE / 2, to[1]);
    const turn = Math.atan2(to[0] - from[0], to[1] - from[1]);
    group.add(turned(bed, 0, turn), turned(fall, 0, turn));
  }
  group.add(person([0.95, RISE * 2, 1.05], 0.42, 3), person([1.7, RISE, 0.95], 0.42, 0));
  return [
    { text: "corn on level soil", pos: [0.4, RISE * 3 + 0.3, 0.75] },
    { text: "dry-stone retaining wall", pos: [2.2, 0.2, 0.9] },
    { text: "water channel, from elsewhere", pos: [-1.4, RISE * 2, 0.65] },
  ];
};
export default terraces;
