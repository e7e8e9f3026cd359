import { top8Of } from "#common/members/member.ts";
import { readRecords } from "#common/members/records.ts";
import type { Profile } from "#common/world/records.ts";
import { kept } from "../world/kept.ts";
import { personOf, SEEDS } from "../world/places.ts";

const LATEST_SEALS = 12;

/** A member as this phone knows them: somebody who lives on the planet from the start, or has joined here. */
export function knownProfile(handle: string): Profile | undefined {
  const person = personOf(handle);
  if (person) {
    const { name, rank, brother, bio, specialties, guild, merit } = person;
    const posts = SEEDS.filter(({ author }) => author === name);
    return {
      ...{ handle, name, rank, brother, bio, specialties, guild, merit, posts },
      ...{ location: "", top8: [], seals: [], courses: 0, listings: [] },
    };
  }
  const { members } = readRecords();
  const member = members.get(handle);
  if (!member) return undefined;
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
