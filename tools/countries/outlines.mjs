// Draws the outlines of the countries that Zerun colors, and finds where each has its dot. Two packages are needed for
// this alone:
//   npm install --prefix /tmp/countries i18n-iso-countries@7 polylabel@2
//   node tools/countries/outlines.mjs /tmp/countries/node_modules
import { readFileSync, writeFileSync } from "node:fs";
import { createRequire } from "node:module";
import { geoArea, geoEquirectangular, geoPath } from "d3-geo";
import { feature } from "topojson-client";

const packages = process.argv[2];
if (!packages) {
  console.error("node tools/countries/outlines.mjs <folder with i18n-iso-countries and polylabel>");
  process.exit(1);
}
const root = new URL("../../", import.meta.url).pathname;
const iso = createRequire(`${packages}/`)("i18n-iso-countries");
const { default: polylabel } = await import(`${packages}/polylabel/polylabel.js`);
const world = `${root}apps/pellandu/zerun/world`;

/**
 * What the atlas leaves without a number.
 * @type {Record<string, string>}
 */
const UNNUMBERED = { Kosovo: "KOS", Somaliland: "SOL", "N. Cyprus": "CYN" };
/**
 * Whose figures their ground shows.
 * @type {Record<string, string>}
 */
const FIGURES_OF = { KOS: "XKX", SOL: "SOM", CYN: "CYP" };
/**
 * Where the common name says less than people need, or what the tables of names don't hold.
 * @type {Record<string, string>}
 */
const NAMES = {
  COD: "DR Congo",
  COG: "Republic of the Congo",
  MMR: "Myanmar",
  FLK: "Falkland Islands",
  HKG: "Hong Kong",
  MAC: "Macao",
  PSE: "Palestine",
  XKX: "Kosovo",
  SOL: "Somaliland",
  CYN: "Northern Cyprus",
};

/** @typedef {any} Land */
/** @returns {{ code: string, land: Land }[]} */
const read = (/** @type {string} */ scale) => {
  const atlas = JSON.parse(readFileSync(`${root}node_modules/world-atlas/countries-${scale}.json`, "utf8"));
  const { features } = /** @type {any} */ (feature(atlas, atlas.objects.countries));
  return features.flatMap((/** @type {Land} */ land) => {
    const code = iso.numericToAlpha3(land.id) ?? UNNUMBERED[land.properties.name];
    return code ? [{ code, land }] : [];
  });
};

/**
 * Cut where the map ends: Russia, Fiji and Antarctica lie on both sides of the date line. Even whole-numbered, in
 * hundredths of a degree, each point as its way from the last.
 */
const flat = geoEquirectangular()
  .scale(180 / Math.PI)
  .translate([0, 0])
  .precision(0);
/** @returns {number[][][]} */
function rings(/** @type {Land} */ land) {
  /** @type {number[][][]} */
  const found = [];
  /** @type {any} */
  const context = {
    moveTo: (/** @type {number} */ x, /** @type {number} */ y) => found.push([[x, -y]]),
    lineTo: (/** @type {number} */ x, /** @type {number} */ y) => found.at(-1)?.push([x, -y]),
    closePath() {},
  };
  geoPath(flat, context)(land);
  return found.map((ring) => {
    const points = ring.map((point) => point.map((degrees) => Math.round(degrees * 100)));
    return points.filter((point, at) => at === 0 || `${point}` !== `${points[at - 1]}`);
  });
}
const steps = (/** @type {number[][]} */ ring) =>
  ring.flatMap(([x = 0, y = 0], at) => {
    const [beforeX = 0, beforeY = 0] = ring[at - 1] ?? [];
    return [x - beforeX, y - beforeY];
  });

/** The middle of its largest part, as far from every border as can be. */
function middle(/** @type {Land} */ land) {
  const parts = land.geometry.type === "Polygon" ? [land.geometry.coordinates] : land.geometry.coordinates;
  const area = (/** @type {any} */ coordinates) => geoArea({ type: "Polygon", coordinates });
  const largest = parts.reduce((/** @type {any} */ best, /** @type {any} */ part) =>
    area(part) > area(best) ? part : best,
  );
  const [lng, lat] = polylabel(largest, 0.01);
  return [Math.round(lng * 100), Math.round(lat * 100)];
}

const figures = JSON.parse(readFileSync(`${world}/figures.json`, "utf8"));
const rough = read("110m");
const known = new Set(rough.map(({ code }) => code));
/** @type {Set<string>} */
const wanted = new Set(figures.measures.flatMap((/** @type {any} */ { values }) => Object.keys(values)));
const missing = (/** @type {ReturnType<typeof read>} */ lands) =>
  lands.filter(({ code }) => wanted.has(code) && !known.has(code) && known.add(code));
const small = [...missing(read("50m")), ...missing(read("10m"))];

/** @type {Record<string, string>} */
const names = {};
const regions = new Intl.DisplayNames("en", { type: "region" });
const nameOf = (/** @type {string} */ code) =>
  NAMES[code] ?? regions.of(iso.alpha3ToAlpha2(code))?.replace(" & ", " and ") ?? code;
for (const code of [...known, ...wanted, "XKX"]) if (!(code in FIGURES_OF)) names[code] = nameOf(code);

// A land that shows another's figures stands behind it: whoever looks for Cyprus finds Cyprus.
const all = [...rough, ...small].sort((a, b) => Number(a.code in FIGURES_OF) - Number(b.code in FIGURES_OF));
const lands = all.map(({ code, land }) => ({
  iso: code,
  ...(code in FIGURES_OF && { of: FIGURES_OF[code] }),
  at: middle(land),
  rings: rings(land).map(steps),
}));
writeFileSync(`${world}/outlines.json`, JSON.stringify(lands));
writeFileSync(`${world}/names.json`, `${JSON.stringify(Object.fromEntries(Object.entries(names).sort()), null, 2)}\n`);
console.log(`${lands.length} lands, ${small.length} of them small: ${small.map(({ code }) => code).join(" ")}`);
console.log("figures without ground:", [...wanted].filter((code) => !known.has(code) && code !== "XKX").join(" "));
console.log(Math.round(JSON.stringify(lands).length / 1000), "KB");
