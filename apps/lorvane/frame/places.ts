import { createPlaces } from "#kit/rooms/places.ts";

export interface Places {
  desk: object;
  library: object;
  /** `find` are words that are looked for in its text. */
  guide: { id: string; find?: string };
  cards: object;
  review: object;
  search: { query?: string };
}

export const places = createPlaces<Places>("desk");
export const { go, change, enter, replace } = places;
