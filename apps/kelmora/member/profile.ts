import { top8Of } from "#common/members/member.ts";
import { readRecords } from "#common/members/records.ts";
import type { Profile } from "#common/world/records.ts";
import { kept } from "../world/kept.ts";
import { personOf, SEEDS } from "../world/places.ts";

const LATEST_SEALS = 12;

export interface KnownProfile extends Profile {
  /** Nobody has joined under this name. */
  readonly isInvented?: true;
}

/** A member as this phone knows them: somebody who has joined here, or lives on the planet from the start. */
export function knownProfile(handle: string): KnownProfile | undefined {
  const { members } = readRecords();
  const member = members.get(handle);
  if (!member) return neighborProfile(handle);
  const { name, rank, brother, bio = "", location = "", specialties = [], achievements, courses } = member;
  const { posts, listings } = kept.now();
  return {
    ...{ handle, name, rank, brother, bio, location, specialties, courses: courses.length },
    top8: top8Of(member).map((other) => {
      const known = members.get(other);
      return { handle: other, name: known?.name ?? personOf(other)?.name ?? other, rank: known?.rank ?? 0 };
    }),
    seals: achievements.slice(-LATEST_SEALS).toReversed(),
    posts: posts.filter((post) => post.handle === handle).toReversed(),
    listings: listings.filter(({ owner }) => owner === handle).toReversed(),
  };
}

function neighborProfile(handle: string): KnownProfile | undefined {
  const person = personOf(handle);
  if (!person) return undefined;
  const { name, rank, brother, bio, specialties, guild, merit } = person;
  const posts = SEEDS.filter(({ author }) => author === name);
  return {
    ...{ handle, name, rank, brother, bio, specialties, guild, merit, posts, isInvented: true },
    ...{ location: "", top8: [], seals: [], courses: 0, listings: [] },
  };
}
