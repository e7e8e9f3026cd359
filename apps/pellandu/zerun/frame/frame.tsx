import { AppFrame } from "#kit/rooms/app-frame.tsx";
import { LiveSwitch } from "./network.tsx";
import { places } from "./places.ts";
import { ROOMS } from "./rooms.tsx";

export const Frame = () => (
  <AppFrame id="zerun" name="Zerun" places={places} rooms={ROOMS} commands={<LiveSwitch />} brand={<Brand />} />
);

const Brand = () => (
  <div className="zerun-brand">
    <b>Zerun</b>
    <small>Then and Now · The Osmera Pellandu</small>
  </div>
);
