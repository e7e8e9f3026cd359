import type { IconName } from "#kit/icons/table.ts";
import type { LinkTo } from "#kit/rooms/places.ts";
import type { Places } from "../frame/places.ts";

interface Door {
  readonly n: string;
  readonly name: string;
  readonly line: string;
  readonly to: LinkTo<Places>;
  readonly icon: IconName;
}

export const FIVE_DOORS = [
  { n: "01", name: "World", line: "Find your people", to: ["world"], icon: "globe" },
  { n: "02", name: "Lorvane", line: "Learn with purpose", to: ["learn"], icon: "cap" },
  { n: "03", name: "Market", line: "Build what matters", to: ["market"], icon: "briefcase" },
  { n: "04", name: "History", line: "Carry the memory", to: ["history"], icon: "museum" },
  { n: "05", name: "Tribes", line: "Belong and contribute", to: ["world", { tab: "tribes" }], icon: "users" },
] as const satisfies readonly Door[];
