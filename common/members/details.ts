import { session } from "./ledger.ts";
import type { Member } from "./member.ts";
import { keepRecords, readRecords } from "./records.ts";
import { social } from "./shared-record.ts";

/** What a member tells others about themselves. */
export interface ProfileDetails {
  readonly bio: string;
  readonly location: string;
  /** Their crafts, with commas between them. */
  readonly specialties: string;
  readonly top8: readonly string[];
}

export const LONGEST_BIO = 600;
export const LONGEST_LOCATION = 120;
export const MOST_TRUSTED = 8;
const MOST_CRAFTS = 8;

export type Answer = { readonly ok: true } | { readonly ok: false; readonly err: string };

/** A member of the server is asked there, and nothing is kept here when it refuses. */
export async function saveProfileDetails(details: ProfileDetails): Promise<Answer> {
  const member = session();
  if (!member) return { ok: false, err: "Sign in first." };
  if (member.server) {
    const { ok, err } = await social("profile_save", details);
    return ok ? { ok } : { ok, err: err || "The record did not answer." };
  }
  const { members } = readRecords();
  const known = members.get(member.handle) ?? member;
  keepRecords({ members: new Map(members).set(member.handle, { ...known, ...shortened(details, member) }) });
  return { ok: true };
}

const shortened = ({ bio, location, specialties, top8 }: ProfileDetails, { handle }: Member): Partial<Member> => ({
  bio: bio.slice(0, LONGEST_BIO),
  location: location.slice(0, LONGEST_LOCATION),
  specialties: specialties
    .split(",")
    .flatMap((craft) => craft.trim() || [])
    .slice(0, MOST_CRAFTS),
  top8: [...new Set(top8)].filter((other) => other && other !== handle).slice(0, MOST_TRUSTED),
});

export interface MemberHit {
  readonly handle: string;
  readonly name: string;
  readonly rank: number;
}

const MOST_HITS = 20;

/** By name or handle. Where the server does not answer: who lives on the planet from the start, and who is known here. */
export async function searchMembers(
  query: string,
  neighbors: readonly MemberHit[] = [],
): Promise<readonly MemberHit[]> {
  const reply = await social("members", undefined, `&q=${encodeURIComponent(query)}`);
  if (reply.ok && Array.isArray(reply.members)) return reply.members as MemberHit[];
  return knownMembers(query, neighbors);
}

/** The same among those who are known here, without asking anybody. */
export function knownMembers(query: string, neighbors: readonly MemberHit[]): readonly MemberHit[] {
  const wanted = query.toLowerCase();
  const everybody = [...neighbors, ...readRecords().members.values()];
  // Somebody who has joined may have a neighbor's handle: it is theirs.
  return [...new Map(everybody.map((one) => [one.handle, one])).values()]
    .filter(({ name, handle }) => name.toLowerCase().includes(wanted) || handle.includes(wanted))
    .slice(0, MOST_HITS)
    .map(({ handle, name, rank }) => ({ handle, name, rank }));
}

/** The names of those that are known here, for a list of handles. */
export const nameOf = (member: Member, handle: string): string =>
  member.top8?.flatMap((each) => (typeof each === "object" && each.handle === handle && each.name) || [])[0] ??
  readRecords().members.get(handle)?.name ??
  handle;
