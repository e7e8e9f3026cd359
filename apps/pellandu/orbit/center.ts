import { counted } from "#common/counted.ts";
import type { Member } from "#common/members/member.ts";
import { COINS, RANKS, rankName, TOP_RANK } from "#common/members/standing.ts";
import type { Place } from "./worlds.ts";

const VISITOR: Place = {
  id: "you",
  name: "You · Public Lens",
  color: "#c9a84c",
  door: ["register.html", "Claim Tier 0 →"],
  wire: [
    ["Public lens", "Reading is free — voice is earned. Register and the record keeps your place."],
    ["Tribe updates", "Circles and tribes move daily — Crew can view the open ones", "kelmora.html"],
    ["University updates", "Courses open to every reader — rank normally through the site", "university.html"],
    ["What gathers here", "Rank · coins · seals · kin · your motto — your whole standing, one glance."],
    ["House rule", "Registration is Tier 0. Standing begins immediately."],
  ],
};

const KIN = /^(Gathered a circle|Formalized a kin|Chartered a tribe):/;
const COINS_NAMED = 4;

/** The middle of the house: whoever reads. */
export function centerOf(member: Member | null): Place {
  if (!member) return VISITOR;
  const { name, rank, coins, achievements } = member;
  const next = rank < TOP_RANK ? `Next rung — ${RANKS[rank + 1]}` : "Sovereign standing";
  const held = COINS.filter((coin) => coins[coin]);
  const total = held.reduce((sum, coin) => sum + coins[coin]!, 0);
  const list = held.slice(0, COINS_NAMED).map((coin) => `$${coin} ${coins[coin]}`);
  const kin = achievements.filter(({ label }) => KIN.test(label)).length;
  return {
    id: "you",
    name,
    color: "#f0d878",
    door: ["dashboard.html", "Open your record →"],
    wire: [
      ["Standing", `${rankName(rank)} · Tier ${rank} — ${next}`],
      ["Coins", `${total} held — ${list.join(" · ") || "the circuit awaits your first mint"}`],
      ["Seals & kin", `${counted(achievements.length, "seal")} on the record · ${kin} kin standing`],
      ["Tribe updates", "Your circles and tribes are moving — see what your standing opens", "kelmora.html"],
      ["University updates", "The 101 block is open — your next seal mints $IN", "university.html"],
    ],
  };
}
