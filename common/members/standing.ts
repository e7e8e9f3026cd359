/** The ladder that everybody climbs, by rank. */
export const RANKS = ["Crew", "Navigator", "Cartographer", "Warrior", "Chief", "Pellandu"] as const;
export const TOP_RANK = RANKS.length - 1;
/** What opens at which of them. */
export const [NAVIGATOR, CARTOGRAPHER, WARRIOR, CHIEF] = [1, 2, 3, 4] as const;

const clamped = (rank: unknown) => Math.min(TOP_RANK, Math.max(0, Math.trunc(Number(rank)) || 0));

/** Whatever stands in a record or comes from a server. */
export const rankName = (rank: unknown): string => RANKS[clamped(rank)]!;

/** What so many sealed courses earn. */
export function rankOfCourses(sealed: number): number {
  if (sealed < 2) return sealed;
  return Math.min(TOP_RANK, Math.max(1, Math.floor(sealed / 2)));
}

/** The seven coins, in the order of the wallet. */
export const COINS = ["IN", "AT", "UN", "LB", "HE", "VO", "DON"] as const;
export type Coin = (typeof COINS)[number];
export type Wallet = Readonly<Record<string, number>>;

export const emptyWallet = (): Record<Coin, number> => ({ IN: 0, AT: 0, UN: 0, LB: 0, HE: 0, VO: 0, DON: 0 });

/** What everybody is given when they join. */
export const GRANT = { UN: 3 } as const;

/** The ladder of the alliance. */
export const KU_RANKS = [
  { name: "Friend", hosts: false, duty: "Serves" },
  { name: "Builder", hosts: false, duty: "Co-hosts under a Steward" },
  { name: "Steward", hosts: true, duty: "Hosts events" },
  { name: "Chief", hosts: true, duty: "Unlimited events" },
  { name: "High Chief", hosts: true, duty: "Unlimited events" },
] as const;

export const kuRank = (rank: number) => KU_RANKS[Math.min(KU_RANKS.length - 1, Math.max(0, Math.trunc(rank) || 0))]!;

/** What each coin stands for, in the order of the university. */
export const COIN_LAW: readonly { readonly coin: Coin; readonly name: string; readonly meaning: string }[] = [
  { coin: "IN", name: "Insight", meaning: "sealed learning, minted by demonstrated coursework" },
  { coin: "VO", name: "Voice", meaning: "demonstrated mastery: test-outs, capstones, defended work" },
  { coin: "UN", name: "Union", meaning: "contribution inside the tribes" },
  { coin: "LB", name: "Labor", meaning: "work for the community record" },
  { coin: "AT", name: "Attendance", meaning: "presence at gatherings" },
  { coin: "HE", name: "Hearth", meaning: "warrior-tier craft and specialty work" },
  { coin: "DON", name: "Donation", meaning: "the only currency for physical goods" },
];
