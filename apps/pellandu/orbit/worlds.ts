import type { Member } from "#common/members/member.ts";
import { COINS, RANKS, rankName, TOP_RANK } from "#common/members/standing.ts";
import type { Address } from "../site/addresses.ts";

export type Notice = readonly [kicker: string, text: string, to: Address, at?: string];

/** One corner of the house, as it circles around its reader. */
export interface World {
  id: string;
  name: string;
  color: string;
  /** Its ring, how fast it goes (radians a millisecond, backwards below zero) and where it begins. */
  orbit: readonly [ring: number, speed: number, start: number];
  door: readonly [to: Address, label: string];
  wire: readonly Notice[];
}

export const WORLDS: readonly World[] = [
  {
    id: "newspaper",
    name: "Newspaper",
    color: "#e0b34c",
    orbit: [0, 0.0002, 0.7],
    door: ["newspaper.html", "Open the Newspaper →"],
    wire: [
      ["Out now", "The first edition · 75 stories in three sections", "paper.html"],
      ["Announcement", "The Repository’s four doors are open — archive & library", "repository.html"],
      ["Editorial", "Charter Editorial — this month’s argument, in print", "newspaper.html", "#charter"],
    ],
  },
  {
    id: "university",
    name: "University",
    color: "#6b9bff",
    orbit: [0, -0.00016, 3.6],
    door: ["university.html", "Enter the University →"],
    wire: [
      ["Seats open", "The 101 block — every Common Core course open to every reader", "university.html"],
      ["University updates", "New lectures posted across the 101 block — ranking tracked live", "university.html"],
      ["Minting", "Seal a course, mint $IN — half credit banks for non-bredrens", "university.html"],
      ["Announcement", "Six academies of work, wealth, and enterprise", "university.html"],
    ],
  },
  {
    id: "kelmora",
    name: "Kelmora · Agora",
    color: "#55dd77",
    orbit: [1, 0.00012, 1.9],
    door: ["kelmora.html", "Enter the Agora →"],
    wire: [
      ["Circles", "Campfires forming around current questions — free from Navigator", "kelmora.html"],
      ["Tribe updates", "Open tribes posting now — Crew can view, Navigators and above speak", "kelmora.html"],
      ["Tribes", "Voice is earned, then spent — 1 $UN to speak inside a tribe", "kelmora.html"],
      ["Directory", "The whole living planet as a readable list", "kelmora.html", "#directory"],
    ],
  },
  {
    id: "exhibits",
    name: "The Exhibits",
    color: "#e0654c",
    orbit: [1, -0.00009, 5.0],
    door: ["history/index.html", "Walk the History Wing →"],
    wire: [
      ["Now walking", "Era of Dominion — the rebuilt walk is open", "history/era-of-dominion.html"],
      ["Exhibit", "Era of Bondage — West Africa’s enslavement, on the record", "history/era-of-bondage.html"],
      ["Exhibit", "The First Rebellion — and the Second, side by side", "history/the-first-rebellion.html"],
    ],
  },
  {
    id: "kulimba",
    name: "Kulimba",
    color: "#b47fe0",
    orbit: [2, 0.00007, 2.8],
    door: ["kulimba.html", "Stand with Kulimba →"],
    wire: [
      ["Alliance", "The allied hand — standing and building outward", "kulimba.html"],
      ["Announcement", "Presence earns — $AT mints at talks, walks, and recitations", "kulimba.html"],
    ],
  },
  {
    id: "portal",
    name: "App Portal",
    color: "#e09a4c",
    orbit: [2, -0.00005, 5.6],
    door: ["portal.html", "Open the Portal →"],
    wire: [
      ["Coming soon", "The Fraternal Brotherhood App — the fraternity is app-only", "portal.html"],
      ["The bridge", "Your web record syncs — half credit banked until The Call", "portal.html", "#sync"],
    ],
  },
];

const KIN = /^(Gathered a circle|Formalized a kin|Chartered a tribe):/;

type Centre = Omit<World, "orbit">;

/** The middle of the house: whoever reads. */
export function centreOf(member: Member | null): Centre {
  if (!member)
    return {
      id: "you",
      name: "You · Public Lens",
      color: "#c9a84c",
      door: ["register.html", "Claim Tier 0 →"],
      wire: [
        [
          "Public lens",
          "Reading is free — voice is earned. Register and the record keeps your place.",
          "register.html",
        ],
        ["Tribe updates", "Circles and tribes move daily — Crew can view the open ones", "kelmora.html"],
        ["University updates", "Courses open to every reader — rank normally through the site", "university.html"],
        [
          "What gathers here",
          "Rank · coins · seals · kin · your motto — your whole standing, one glance.",
          "register.html",
        ],
        ["House rule", "Registration is Tier 0. Standing begins immediately.", "register.html"],
      ],
    };
  const { name, rank, coins, achievements } = member;
  const next = rank < TOP_RANK ? `Next rung — ${RANKS[rank + 1]}` : "Sovereign standing";
  const held = COINS.filter((coin) => coins[coin]);
  const total = held.reduce((sum, coin) => sum + coins[coin]!, 0);
  const list = held
    .slice(0, 4)
    .map((coin) => `$${coin} ${coins[coin]}`)
    .join(" · ");
  const seals = achievements.length;
  const kin = achievements.filter(({ label }) => KIN.test(label)).length;
  return {
    id: "you",
    name,
    color: "#f0d878",
    door: ["dashboard.html", "Open your record →"],
    wire: [
      ["Standing", `${rankName(rank)} · Tier ${rank} — ${next}`, "dashboard.html"],
      ["Coins", `${total} held — ${list || "the circuit awaits your first mint"}`, "dashboard.html"],
      [
        "Seals & kin",
        `${seals} ${seals === 1 ? "seal" : "seals"} on the record · ${kin} kin standing`,
        "dashboard.html",
      ],
      ["Tribe updates", "Your circles and tribes are moving — see what your standing opens", "kelmora.html"],
      ["University updates", "The 101 block is open — your next seal mints $IN", "university.html"],
    ],
  };
}
