import { useEffect, useState } from "react";
import { knownMembers, type MemberHit, searchMembers } from "#common/members/details.ts";
import { readHits } from "#common/world/records.ts";
import { PEOPLE } from "#content/world/living/people.ts";

/** Those who live on the planet from the start. */
const NEIGHBORS: readonly MemberHit[] = PEOPLE.map(({ id, name, rank }) => ({ handle: id, name, rank }));

/**
 * Members by name or handle: at once who is known here, and whom the server knows as soon as it answers. Of questions that
 * overtake each other the last one counts.
 */
export function useMembersFound(query: string, shortest: number): readonly MemberHit[] {
  const wanted = query.trim();
  const [found, setFound] = useState<{ query: string; hits: readonly MemberHit[] }>();
  useEffect(() => {
    if (wanted.length < shortest) return;
    let isLate = false;
    void searchMembers(wanted, NEIGHBORS).then((hits) => !isLate && setFound({ query: wanted, hits: readHits(hits) }));
    return () => {
      isLate = true;
    };
  }, [wanted, shortest]);
  if (wanted.length < shortest) return [];
  return found?.query === wanted ? found.hits : knownMembers(wanted, NEIGHBORS);
}
