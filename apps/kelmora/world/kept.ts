import {
  type Charter,
  type Dispatch,
  type Listing,
  readCharter,
  readDispatch,
  readListing,
} from "#common/world/records.ts";
import { createRecords } from "#kit/records/records.ts";
import { flushSavers, unsaved } from "#kit/store/saver.ts";

/** Something that was sent and never answered: it may have arrived. */
export interface Unanswered {
  readonly id: string;
  /** Which of them stood on the planet before. */
  readonly before: readonly string[];
  readonly at: number;
}

interface Marked {
  readonly id: string;
}

interface Saved extends Marked {
  /** How many had saved it before. */
  readonly saves?: number;
}

/** What was written on the planet from this phone: by whoever has no record on the community's server. Newest last. */
export interface KeptWorld {
  readonly posts: readonly Dispatch[];
  readonly charters: readonly Charter[];
  readonly listings: readonly Listing[];
  /** Dispatches of any kind, by id. */
  readonly saved: readonly Saved[];
  readonly reported: readonly Marked[];
  readonly unanswered: readonly Unanswered[];
}

const readMarked = (stored: unknown): Marked | undefined =>
  typeof Object(stored).id === "string" ? (stored as Marked) : undefined;

export const kept = createRecords<KeptWorld>({
  prefix: "kelmora:world:",
  lists: {
    // Up to 4,000 letters each.
    posts: { read: readDispatch, block: 10 },
    charters: { read: readCharter, block: 50 },
    listings: { read: readListing, block: 50 },
    saved: { read: readMarked },
    reported: { read: readMarked },
    unanswered: { read: (stored) => readMarked(stored) && (stored as Unanswered) },
  },
});

/** An id of this phone: "local-" and the time. */
export function localId(): string {
  const { posts, charters, listings } = kept.now();
  const taken = new Set([posts, charters, listings].flatMap((list) => list.map(({ id }) => id)));
  let time = Date.now();
  while (taken.has(`local-${time}`)) time++;
  return `local-${time}`;
}

export const NO_ROOM = "This phone has no room left. Free some space and try again.";

/** Whether all that was changed is on the disk: false on a full phone. */
export async function isStored(): Promise<boolean> {
  // What is changed meanwhile waits for the next write, and is no failure.
  while (!(await flushSavers())) if (unsaved.getState().reasons.size) return false;
  return true;
}

const OLDER = "kelmora_app_world_v1";

/** Before anything of it is shown. Answers how many records could not be read. */
export async function openKept(): Promise<number> {
  const lost = await kept.open();
  await takeOver();
  return lost;
}

/** Earlier versions kept all of it in local storage, the newest first. */
async function takeOver(): Promise<void> {
  try {
    const text = localStorage.getItem(OLDER);
    if (!text) return;
    const older = JSON.parse(text) as Record<string, unknown>;
    const list = (name: string) => (Array.isArray(older[name]) ? (older[name] as unknown[]) : []);
    const taken = <T extends Marked>(there: readonly T[], found: readonly (T | undefined)[]) => {
      const known = new Set(there.map(({ id }) => id));
      return [...found.filter((one): one is T => one !== undefined && !known.has(one.id)), ...there];
    };
    const marks = (name: string) => list(name).map((id) => (typeof id === "string" ? { id } : undefined));
    kept.change((now) => ({
      posts: taken(now.posts, list("posts").map(readDispatch).toReversed()),
      charters: taken(now.charters, list("charters").map(readCharter)),
      listings: taken(now.listings, list("listings").map(readListing).toReversed()),
      saved: taken(now.saved, marks("saved")),
      reported: taken(now.reported, marks("reported")),
    }));
    if (await isStored()) localStorage.removeItem(OLDER);
  } catch {
    // Blocked or damaged: it stays as it is.
  }
}
