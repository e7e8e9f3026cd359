import { expect, test } from "vitest";
import { landMeantAt } from "#common/earth/land-under-finger.ts";
import { featureAt, LANDS } from "../world/lands.ts";
import { pinsAt } from "./reach.ts";

/** Touches six pixels beside the middle of every country, all around it. */
function touches(scale: number, meant: (x: number, y: number, lat: number, lon: number) => readonly (string | null)[]) {
  let right = 0;
  let atOnce = 0;
  let all = 0;
  for (const { of, lat, lon } of LANDS)
    for (let turn = 0; turn < 8; turn++) {
      const x = lon * scale + 6 * Math.cos((turn * Math.PI) / 4 + 0.2);
      const y = -lat * scale + 6 * Math.sin((turn * Math.PI) / 4 + 0.2);
      const found = meant(x, y, -y / scale, x / scale);
      all++;
      if (found.includes(of)) right++;
      if (found.length === 1 && found[0] === of) atOnce++;
    }
  return { right: right / all, atOnce: atOnce / all };
}

test("a finger that lands beside a country finds it", () => {
  for (const scale of [412 / 360, 700 / 150]) {
    const pins = pinsAt(scale, ({ lat, lon }) => ({ x: lon * scale, y: -lat * scale }));
    const plain = touches(scale, (_x, _y, lat, lon) => [featureAt(lat, lon)]);
    const ours = touches(scale, (x, y, lat, lon) => landMeantAt(pins, featureAt(lat, lon) ?? undefined, x, y));
    expect(plain.right).toBeLessThan(0.6);
    expect(ours.right).toBeGreaterThan(0.95);
  }
});
