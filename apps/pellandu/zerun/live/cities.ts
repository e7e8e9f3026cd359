import all from "./cities.json";

/** Fixed cities, the largest of each country: no place of a person's is ever asked for. Where they lie is GeoNames' word. */
export const CITIES = (all as [string, string, number, number][]).map(([name, iso, lat, lon]) => ({
  id: `${iso}-${name}`,
  name,
  iso,
  lat,
  lon,
}));

export const ALL_PLACES = `latitude=${CITIES.map(({ lat }) => lat)}&longitude=${CITIES.map(({ lon }) => lon)}`;
