import { around, type Builder, battered, box, chance, dull, MODEL_COLORS, sphere, turned } from "../kit.ts";
import { fire, ground, person } from "../scenery.ts";

const SEATS = 11;

/** People who sit around a fire, one of them standing up to speak. */
const councilRing: Builder = (group) => {
  const stone = dull(MODEL_COLORS.fieldStone);
  around(group, SEATS, 1.9, (x, z, angle) => {
    const seat = battered([0.62, 0.46], [0.54, 0.38], 0.26 + 0.06 * chance(angle), stone, [x, 0, z]);
    return turned(seat, 0, -angle - Math.PI / 2 + 0.1 * (chance(angle * 3) - 0.5));
  });
  for (let seat = 0; seat < SEATS; seat++) {
    const angle = (seat / SEATS) * 2 * Math.PI;
    const somebody = person([1.84 * Math.cos(angle), 0.28, 1.84 * Math.sin(angle)], 0.95, seat, true);
    group.add(turned(somebody, 0, -angle - Math.PI / 2));
  }
  const speaker = person([0, 0, -1.12], 1.05, 8);
  speaker.add(turned(box(0.05, 0.3, 0.05, dull("#57361f"), 0.2, 0.72, 0.14), -1.1));
  group.add(speaker, battered([0.62, 0.42], [0.5, 0.3], 1.25, dull(MODEL_COLORS.paleStone), [0.32, 0, -2.32]));
  around(group, 12, 0.56, (x, z, angle) => {
    const pebble = sphere(0.12 + 0.03 * chance(angle), stone, [x, 0.05, z], [8, 6]);
    pebble.scale.y = 0.7;
    return pebble;
  });
  group.add(fire(), ground(2.6, MODEL_COLORS.soil));
  return [
    { text: "seats, imagined", pos: [1.9, 0.7, 0] },
    { text: "the council fire", pos: [0, 0.7, 0] },
    { text: "someone stands up to speak", pos: [0, 0.95, -1.12] },
  ];
};
export default councilRing;
