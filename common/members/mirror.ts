import { entering, freeHandle, joining } from "./accounts.ts";
import { answered, compared, EMPTY, type Entry, type Journal, withWaiting } from "./journal.ts";
import { isHandle, type Member, readMember } from "./member.ts";
import { fits } from "./passphrase.ts";
import { keepRecords, type Records, readRecords } from "./records.ts";
import { COINS, emptyWallet, GRANT } from "./standing.ts";

type ServerProfile = Partial<Member> & Pick<Member, "handle">;

const read = (profile: unknown): ServerProfile | undefined => {
  const { handle } = Object(profile);
  return typeof handle === "string" && isHandle(handle) ? (profile as ServerProfile) : undefined;
};

/** What the server tells of a member, over what this phone knows of them. It says nothing of the alliance. */
function overlay(old: Member | undefined, profile: ServerProfile): Member {
  // A passphrase of this phone does not open a record of the server.
  const { key: _key, was: _was, ...rest } = old ?? {};
  const said = Object.fromEntries(
    (["name", "rank", "coins", "courses", "achievements", "specialties", "top8", "bio", "location", "avatar"] as const)
      .map((field) => [field, (profile as Record<string, unknown>)[field]])
      .filter(([, value]) => value !== undefined && value !== null),
  );
  const { verified } = profile as { verified?: unknown };
  return {
    ...readMember({ coins: emptyWallet(), ...rest, ...said }, profile.handle)!,
    brother: Boolean(profile.brother),
    ...(typeof verified === "boolean" && { verified }),
    server: true,
  };
}

/**
 * The server has told how a member stands. It holds for who they are, never for who is signed in: an answer may come
 * after they have left. `isAnswer`: it says what became of the journal that was on its way.
 */
export function mirror(handle: string, profile: unknown, isAnswer = false): void {
  const theirs = read(profile);
  const records = readRecords();
  const old = records.members.get(handle);
  if (theirs?.handle !== handle || !old?.server) return;
  try {
    keepRecords(mirrored(records, theirs, isAnswer));
  } catch {
    // A full phone shows what it had; the next answer brings it again.
  }
}

function mirrored(records: Records, profile: ServerProfile, isAnswer: boolean, more?: Journal) {
  const { handle } = profile;
  const old = records.members.get(handle);
  const theirs = overlay(old, profile);
  const known = more ?? records.journals.get(handle) ?? EMPTY;
  const rest = isAnswer ? answered(known) : known;
  const journal = profile.coins && profile.achievements ? compared(rest, theirs) : rest;
  const member = { ...withWaiting(theirs, journal) };
  // What the server leaves out stays as it stood here, and that holds already what waits.
  for (const field of ["coins", "courses", "achievements"] as const)
    if (!profile[field]) Object.assign(member, { [field]: theirs[field] });
  return {
    members: new Map(records.members).set(handle, member),
    journals: new Map(records.journals).set(handle, journal),
  };
}

export interface Adopted {
  readonly member: Member;
  /** A record of this phone had the same handle, and belongs to somebody else: it stands under this one now. */
  readonly moved?: string;
  /** It was theirs, and goes on to the server. */
  readonly carried?: true;
}

/** Somebody has signed in on the server. Nothing when somebody else has signed in here meanwhile. */
export async function adopt(profile: unknown, passphrase: string, before: string | null): Promise<Adopted | null> {
  const theirs = read(profile);
  if (!theirs) return null;
  const { handle } = theirs;
  const own = readRecords().members.get(handle);
  const isThem = own && !own.server ? await fits(passphrase, own.key) : false;
  const records = readRecords();
  if (records.session !== before) return null;
  const there = records.members.get(handle);
  const isNew = !there;
  let more: Journal | undefined;
  let from = records;
  let moved: string | undefined;
  if (there && !there.server) {
    if (isThem && there.key === own?.key) more = earnedHere(there);
    else [from, moved] = movedAway(records, there);
  }
  const change = { ...from, ...mirrored(from, theirs, false, more) };
  const isJoining = isNew || moved !== undefined;
  keepRecords({
    ...change,
    ...(isJoining ? joining(change, handle, theirs.name || handle) : entering(change, handle)),
  });
  const member = readRecords().members.get(handle)!;
  return { member, ...(moved && { moved }), ...(more && { carried: true }) };
}

/** As if the server had heard of everything from the first day. */
function earnedHere({ coins, achievements, courses }: Member): Journal {
  const granted: Record<string, number> = GRANT;
  const mints = COINS.flatMap((coin): Entry[] => {
    const n = (coins[coin] ?? 0) - (granted[coin] ?? 0);
    return n ? [{ t: "mint", coin, n, reason: "Earned on this phone", g: 0 }] : [];
  });
  const seals = achievements.map((seal): Entry => ({ ...seal, t: "seal" }));
  return { g: 1, entries: [...mints, ...seals], courses };
}

/** Under the first free handle, with all that belongs to it. */
function movedAway(records: Records, member: Member): [Records, string] {
  const { handle } = member;
  const moved = freeHandle(records.members, handle);
  const rename = <T>(map: ReadonlyMap<string, T>) => {
    const named = new Map(map);
    const value = named.get(handle);
    named.delete(handle);
    if (value !== undefined) named.set(moved, value);
    return named;
  };
  const members = rename(records.members).set(moved, { ...member, handle: moved, was: handle });
  const session = records.session === handle ? moved : records.session;
  return [
    { ...records, session, members, learners: rename(records.learners), journals: rename(records.journals) },
    moved,
  ];
}
