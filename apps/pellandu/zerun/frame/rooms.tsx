import type { RoomTable } from "#kit/rooms/app-frame.tsx";
import { EarthRoom } from "../earth/earth-room.tsx";
import { setNetwork } from "./network.tsx";
import { change, type Places } from "./places.ts";

const goLive = () => setNetwork("live");

/** In the order of the navigation. */
export const ROOMS: RoomTable<Places> = {
  // biome-ignore lint/suspicious/noThenProperty: a time, and nobody waits for a table
  then: {
    label: "Then",
    icon: "clock",
    Draw: ({ card }) => (
      <EarthRoom time="then" card={card} onCard={(id) => change("then", { card: id })} onLive={goLive} />
    ),
  },
  now: {
    label: "Now",
    icon: "globe",
    Draw: ({ card }) => (
      <EarthRoom time="now" card={card} onCard={(id) => change("now", { card: id })} onLive={goLive} />
    ),
  },
};
