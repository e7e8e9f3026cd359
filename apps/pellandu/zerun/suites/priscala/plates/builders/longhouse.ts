import {
  around,
  type Builder,
  box,
  chance,
  cord,
  dull,
  MODEL_COLORS,
  rod,
  sphere,
  type Triple,
  turned,
} from "../kit.ts";
import { fire, ground, person } from "../scenery.ts";

const [LONG, HALF, WALL, TOP] = [5, 0.78, 0.72, 1.5];
/** A point of the cross-section: from the foot on one side (0) over the roof to the other (1). */
const over = (at: number, out = 0): readonly [y: number, z: number] => {
  const side = at < 0.5 ? 1 : -1;
  const up = at < 0.5 ? at * 2 : 2 - at * 2;
  const straight = 0.42;
  if (up < straight) return [(WALL * up) / straight, side * (HALF + out)];
  const angle = ((up - straight) / (1 - straight)) * (Math.PI / 2);
  return [WALL + (TOP - WALL + out) * Math.sin(angle), side * (HALF + out) * Math.cos(angle)];
};

/** A house for many families, covered with bark. At one end the poles stand bare, so that one sees inside. */
const longhouse: Builder = (group) => {
  const bark = [dull("#8a6844"), dull("#7a5a38"), dull("#97754f")];
  const [pole, dark] = [dull("#a98358"), dull("#4a3320")];
  const bays = 12;
  const bay = LONG / bays;
  const open = 4;
  for (let at = 0; at <= bays; at++) {
    const x = -LONG / 2 + bay * at;
    const bent = Array.from({ length: 15 }, (_, step): Triple => {
      const [y, z] = over(step / 14);
      return [x, y, z];
    });
    group.add(cord(bent, 0.026, pole, 28, 6));
  }
  for (const at of [0.12, 0.24, 0.34, 0.42, 0.5, 0.58, 0.66, 0.76, 0.88]) {
    const [y, z] = over(at);
    group.add(rod([-LONG / 2, y, z], [LONG / 2, y, z], 0.018, pole, 5));
  }
  // Sheets of bark overlap like tiles, with poles outside that hold them down.
  const rows = 12;
  for (let at = 0; at < bays - open; at++)
    for (let row = 0; row < rows; row++) {
      const isSmokeHole = (at === 1 || at === 4 || at === 7) && (row === 5 || row === 6);
      if (isSmokeHole) continue;
      const [a, b] = [over(row / rows, 0.03), over((row + 1) / rows, 0.03)];
      const one = at * 20 + row;
      const panel = box(bay * 1.06, Math.hypot(a[0] - b[0], a[1] - b[1]) * 1.16, 0.022, bark[one % 3]!);
      panel.position.set(-LONG / 2 + bay * (at + 0.5), (a[0] + b[0]) / 2, (a[1] + b[1]) / 2);
      group.add(
        turned(panel, Math.atan2(b[1] - a[1], b[0] - a[0]) + 0.03 * (row < rows / 2 ? -1 : 1) * (1 + chance(one))),
      );
    }
  for (let at = 0; at <= bays - open; at += 2) {
    const x = -LONG / 2 + bay * at;
    group.add(
      cord(
        Array.from({ length: 15 }, (_, step): Triple => [x, ...over(step / 14, 0.06)]),
        0.02,
        pole,
        28,
        5,
      ),
    );
  }
  // The end wall with its door.
  for (let plank = -4; plank <= 4; plank++) {
    const z = plank * 0.172;
    const tall = z ? WALL + (TOP - WALL) * Math.sqrt(Math.max(0, 1 - (z / HALF) ** 2)) : TOP;
    const from = Math.abs(plank) < 2 ? 0.78 : 0;
    group.add(box(0.03, tall - from, 0.17, bark[(plank + 6) % 3]!, -LONG / 2 - 0.02, (tall + from) / 2, z));
  }
  group.add(box(0.02, 0.78, 0.5, dull("#b59468"), -LONG / 2 + 0.02, 0.39, 0.02));
  // Two families share each fire; they sleep on benches along the walls.
  for (const x of [0.95, 2.05]) {
    const hearth = fire();
    hearth.scale.setScalar(0.3);
    around(hearth, 8, 0.53, (a, b) => sphere(0.17, dull(MODEL_COLORS.fieldStone), [a, 0.1, b], [7, 5]));
    hearth.position.x = x;
    group.add(hearth);
  }
  for (const side of [-1, 1]) {
    group.add(
      box(bay * open - 0.1, 0.04, 0.3, pole, LONG / 2 - (bay * open) / 2, 0.24, side * 0.58),
      box(bay * open - 0.1, 0.03, 0.26, dark, LONG / 2 - (bay * open) / 2, 0.72, side * 0.6),
    );
    for (let rolled = 0; rolled < 4; rolled++)
      group.add(
        rod(
          [1.05 + 0.4 * rolled, 0.3, side * 0.5],
          [1.05 + 0.4 * rolled, 0.3, side * 0.7],
          0.045,
          dull(rolled % 2 ? "#b5502f" : "#d9c9a3"),
          8,
        ),
      );
  }
  for (let ear = 0; ear < 14; ear++)
    group.add(sphere(0.035, dull("#e0b955"), [0.95 + 0.11 * ear, 1.2, 0.1 * (ear % 2) - 0.05], [6, 5]));
  group.add(
    person([1.4, 0, 0.05], 0.58, 0),
    person([1.95, 0, 0.3], 0.5, 3, true),
    person([2.95, 0, 0.35], 0.58, 2),
    person([-1.1, 0, 1.35], 0.58, 5),
  );
  const lawn = ground(1, "#7f8f52");
  lawn.scale.set(3.15, 1, 1.75);
  group.add(lawn);
  return [
    { text: "sheets of elm bark", pos: [-1.2, 1, 0.75] },
    { text: "smoke hole above a fire", pos: [-0.62, 1.5, 0] },
    { text: "door at the end", pos: [-2.5, 0.5, 0] },
    { text: "frame of bent poles", pos: [2.1, 1.15, 0.6] },
  ];
};
export default longhouse;
