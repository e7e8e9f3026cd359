import { useEffect, useState } from "react";
import * as v from "valibot";
import { ask } from "#common/members/server.ts";
import { COINS, rankName } from "#common/members/standing.ts";
import { useMember } from "#common/members/use-member.ts";
import { Crossing } from "../crossing/crossing.tsx";
import { Door } from "../site/door.tsx";
import { living } from "../site/living.tsx";

const Dispatch = v.object({
  title: v.string(),
  author: v.optional(v.string(), ""),
  scope: v.optional(v.string()),
  tribe: v.optional(v.string()),
});

/** The sister world, with the newest that was said there. */
export const WorldCard = living("orbit/world-card.tsx", () => {
  const member = useMember();
  const [latest, setLatest] = useState<v.InferOutput<typeof Dispatch>>();
  useEffect(() => {
    let isHere = true;
    void ask("social.php?a=world").then((reply) => {
      const first = v.safeParse(Dispatch, reply.ok && Array.isArray(reply.posts) ? reply.posts[0] : undefined);
      if (isHere && first.success) setLatest(first.output);
    });
    return () => {
      isHere = false;
    };
  }, []);
  return (
    <section className="world-card">
      <p className="label">The Kelmora module</p>
      <h2>The Baobab: Social · Business · Education</h2>
      {member ? (
        <>
          <p>You stand at {rankName(member.rank)}.</p>
          <p className="coins">
            {COINS.filter((coin) => coin !== "DON").map((coin) => (
              <span key={coin}>
                ${coin} {member.coins[coin] ?? 0}
              </span>
            ))}
          </p>
        </>
      ) : (
        <p>
          One record across The Osmera and Kelmora. <Door to="register.html">Claim Tier 0</Door>
        </p>
      )}
      {latest && (
        <p>
          Latest in the World Stream: <b>{latest.title}</b> · {latest.author}
          {latest.scope === "tribe" && latest.tribe && ` in ${latest.tribe}`}
        </p>
      )}
      <nav aria-label="Into Kelmora">
        <Door to="kelmora.html">
          <b>The living planet</b>
          Ten regions, the Agora, the World Stream
        </Door>
        <Crossing to="business/index.html">
          <b>The Market</b>
          Member enterprises and the DuskenPages finder
        </Crossing>
        <Crossing to="lorvane/index.html">
          <b>The Lorvane</b>
          Ascend through the university
        </Crossing>
        {member && (
          <Crossing to="member.html">
            <b>Your profile</b>
            Bio, crafts and your Top 8
          </Crossing>
        )}
        <Crossing to="index.html">
          <b>Kelmora home</b>
          The whole baobab
        </Crossing>
      </nav>
    </section>
  );
});
