import { geoContains } from "d3-geo";
import { feature } from "topojson-client";
import { expect, test } from "vitest";
import atlas from "world-atlas/countries-110m.json";
import { country, countryName, featureAt, LANDS } from "./lands.ts";

test.each([
  ["Pristina", 42.66, 21.17, "XKX"],
  ["Maseru, all around it South Africa", -29.5, 28, "LSO"],
  ["Suva, beside the date line", -17.9, 178, "FJI"],
  ["Hargeisa", 9.56, 44.06, "SOM"],
  ["Uelen, beyond the date line", 66.1, -171, "RUS"],
  ["Girne, in the north of Cyprus", 35.3, 33.3, "CYP"],
  ["the Caspian Sea", 41, 51, null],
  ["Bridgetown", 13.1, -59.58, "BRB"],
  ["the South Pole", -90, 0, "ATA"],
])("%s", (_place, lat, lon, iso) => expect(featureAt(lat, lon)).toBe(iso));

test("places all over the Earth lie where an outside judge finds them", () => {
  const world = atlas as never as Parameters<typeof feature>[0];
  const { features: lands } = feature(world, world.objects.countries!) as unknown as { features: never[] };
  let agreed = 0;
  let asked = 0;
  for (let lat = -88.3; lat < 84; lat += 4.1)
    for (let lon = -179.3; lon < 180; lon += 7.3) {
      const judged = lands.some((land) => geoContains(land, [lon, lat]));
      asked++;
      if ((featureAt(lat, lon) !== null) === judged) agreed++;
    }
  expect(agreed / asked).toBeGreaterThan(0.995);
});

test("each country has a name, and its own ground under its dot", () => {
  for (const { of } of LANDS) expect(countryName(of), of).not.toBe(of);
  const astray = LANDS.filter(({ of, lat, lon }) => featureAt(lat, lon) !== of).map(({ iso }) => iso);
  // It is smaller than a hundredth of a degree.
  expect(astray).toEqual(["VAT"]);
  expect(country("SOM")?.iso).toBe("SOM");
});
