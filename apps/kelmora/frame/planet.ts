import { toast } from "#kit/notices/toast.ts";
import { openKept } from "../world/kept.ts";

export { MarketRoom } from "../market/market-room.tsx";
export { MemberRoom } from "../member/member-room.tsx";
export { GuildRoom } from "../world/guild/guild-room.tsx";
export { RegionRoom } from "../world/region/region-room.tsx";
export { TribeRoom } from "../world/tribe/tribe-room.tsx";
export { WorldRoom } from "../world/world-room.tsx";

let opening: Promise<void> | undefined;

/** Reads what this phone keeps of the planet. Rejects while the database can't be read: the next call tries again. */
export function readPlanet(): Promise<void> {
  opening ??= openKept().then(
    (lost) => {
      if (lost)
        toast(
          `${lost} of the records that this phone keeps of the planet could not be read. They are kept aside.`,
          8000,
        );
    },
    (error: unknown) => {
      opening = undefined;
      throw error;
    },
  );
  return opening;
}
