import { createPlaces } from "#kit/rooms/places.ts";

/** The times of the one Earth. A card is what a link can open there. */
export interface Places {
  then: { card?: string };
  now: { card?: string };
}

/** It opens with history. */
export const places = createPlaces<Places>("then");
export const { go, change, replace } = places;
