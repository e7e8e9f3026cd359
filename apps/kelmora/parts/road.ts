import { placeAt } from "#kit/rooms/address.ts";
import { ADDRESSES, places } from "../frame/places.ts";

/** Where an address of this world leads; nowhere as long as nobody has built the room. */
export function roadTo(address: string): (() => void) | undefined {
  const place = placeAt(address, ADDRESSES);
  return place ? () => places.goTo(place) : undefined;
}
