import { expect, test } from "vitest";
import { REGIONS } from "#content/world/regions.ts";
import { LIVING_LOOK, OPENING_LOOK } from "./looks.ts";
import { paintPlanet } from "./paint.ts";

const colorAt = (map: HTMLCanvasElement, { lat, lng }: { lat: number; lng: number }) => {
  const [x, y] = [((lng + 180) / 360) * map.width, ((90 - lat) / 180) * map.height];
  const [red = 0, green = 0, blue = 0] = map.getContext("2d")!.getImageData(Math.min(x, map.width - 1), y, 1, 1).data;
  return { red, green, blue };
};
/** The sea is bluer than anything that grows. */
const isLand = ({ green, blue }: { green: number; blue: number }) => green > blue;

test.each([
  ["living", LIVING_LOOK],
  ["opening", OPENING_LOOK],
])("on the %s planet each region has land under it, always the same, and no land ends at the map's edge", (_, look) => {
  const map = paintPlanet(REGIONS, look);
  expect([map.width, map.height]).toEqual([1024, 512]);
  expect(REGIONS.filter((region) => !isLand(colorAt(map, region))).map(({ id }) => id)).toEqual([]);
  expect(isLand(colorAt(map, { lat: -60, lng: 0 }))).toBe(false);
  expect(paintPlanet(REGIONS, look).toDataURL()).toBe(map.toDataURL());

  const coast = paintPlanet([{ lat: 0, lng: 179 }], look);
  const both = [179.5, -179.5].map((lng) => isLand(colorAt(coast, { lat: 2, lng })));
  expect(both).toEqual([true, true]);
  expect(paintPlanet(REGIONS, look, 2).width).toBe(2048);
});
