import type { RegionId } from "../regions.ts";
import type { TribeName } from "../tribes.ts";

export type DispatchKind = "text" | "image" | "gallery" | "work" | "event" | "link" | "announcement" | "archive";

/** A post that stands in the stream from the start. */
export interface SeedDispatch {
  id: string;
  /** Exactly the name of a person, or of a tribe: profiles find their dispatches by it. */
  author: string;
  kind: DispatchKind;
  scope: "world" | "region" | "tribe" | "following";
  regionId: RegionId;
  title: string;
  text: string;
  /** A ready-made age. */
  ts: string;
  stats: { saves: number; shares: number; refs: number };
  tribeId?: TribeName;
}

const stats = (saves: number, shares: number, refs: number) => ({ saves, shares, refs });

export const DISPATCHES: readonly SeedDispatch[] = [
  {
    id: "p1",
    author: "Griot-Bra Juba Evensong",
    kind: "announcement",
    scope: "world",
    regionId: "agora-basin",
    title: "The lower square is open again",
    text: "The paving is done, and it no longer rocks. Bring something to read, or something to sit on.",
    ts: "2h",
    stats: stats(41, 12, 9),
  },
  {
    id: "p2",
    author: "Chief Liora Tallymark",
    kind: "text",
    scope: "world",
    regionId: "ledger-marches",
    title: "Three envelopes, one evening",
    text: "A man brought me a bag of letters he hadn’t opened since winter. Two were advertisements. The third gave him money back, and there were nine days left to claim it.",
    ts: "5h",
    stats: stats(88, 30, 22),
  },
  {
    id: "p3",
    author: "Chief Amadi Ironwood",
    kind: "work",
    scope: "world",
    regionId: "forge-reaches",
    title: "The schoolhouse roof is on",
    text: "Forty-one rafters, two apprentices and one thunderstorm. The old beams were sound, so we kept them; the new ones are marked underneath with the names of those who cut them.",
    ts: "8h",
    stats: stats(63, 19, 14),
  },
  {
    id: "p4",
    author: "Housing Finance Circle",
    kind: "event",
    scope: "region",
    regionId: "hearthlands",
    title: "Bring your loan papers on Thursday",
    text: "We read them line by line and write in the margin what each line costs. Cover your name if you like.",
    ts: "11h",
    stats: stats(27, 8, 5),
    tribeId: "Housing Finance Circle",
  },
  {
    id: "p5",
    author: "Elder Sabela Lanternkeep",
    kind: "archive",
    scope: "world",
    regionId: "deep-archive",
    title: "A laundry’s account book, found in a piano",
    text: "Twelve years of shirts, with the names of those who paid late. On the last page somebody has practiced a signature thirty times. It is described now, and anyone may ask for it.",
    ts: "1d",
    stats: stats(112, 26, 31),
  },
  {
    id: "p6",
    author: "Elder Tamar Emberkeep",
    kind: "gallery",
    scope: "region",
    regionId: "hearthlands",
    title: "Eleven pantries",
    text: "I asked the neighbors to open their doors for one picture each. No two shelves are alike, and ten of the eleven have a drawer full of string.",
    ts: "1d",
    stats: stats(35, 11, 4),
  },
  {
    id: "p7",
    author: "Elder Ottoline Sealwax",
    kind: "link",
    scope: "world",
    regionId: "ivory-terraces",
    title: "How to write minutes that end a quarrel",
    text: "One page from my class: what was decided, by whom, until when. Leave out who sighed.",
    ts: "2d",
    stats: stats(54, 17, 12),
  },
  {
    id: "p8",
    author: "Navigator Imani Copperleaf",
    kind: "text",
    scope: "tribe",
    regionId: "agora-basin",
    title: "After the reading",
    text: "The lamp went out, and no one went.\nWe knew the way by voice.\nWhoever spoke was where the door was,\nand there was always a choice.",
    ts: "2d",
    stats: stats(19, 44, 7),
    tribeId: "Blazing Warrior Poets",
  },
  {
    id: "p9",
    author: "Chief Nadira Tidewell",
    kind: "announcement",
    scope: "region",
    regionId: "cooperative-coast",
    title: "The boatyard has voted",
    text: "Nine to two for buying the slipway together. The two who were against it will check the accounts, which is how we like it.",
    ts: "2d",
    stats: stats(29, 9, 6),
  },
  {
    id: "p10",
    author: "Elder Yusra Firstlight",
    kind: "event",
    scope: "region",
    regionId: "bridge-shallows",
    title: "Open table on Sunday",
    text: "Come if you read slowly, or not yet. There will be tea, large letters, and no tests.",
    ts: "3d",
    stats: stats(22, 6, 3),
  },
  {
    id: "p11",
    author: "Warrior Tobiah Longfield",
    kind: "work",
    scope: "region",
    regionId: "ascendant-fields",
    title: "My old job, written down",
    text: "I listed everything a forklift driver has to know. It came to four pages. Take them to your next interview, and cross out what you can’t do yet.",
    ts: "3d",
    stats: stats(38, 13, 10),
  },
  {
    id: "p12",
    author: "Elder Ansel Deepwell",
    kind: "archive",
    scope: "world",
    regionId: "wellspring-isles",
    title: "Thirty years of questions",
    text: "My pupils wrote their best question on a card at the end of each week. I have put them in order. The most common one is “Who decided that?”",
    ts: "4d",
    stats: stats(97, 24, 18),
  },
  {
    id: "p13",
    author: "Warrior Sefu Hingewright",
    kind: "image",
    scope: "region",
    regionId: "forge-reaches",
    title: "Before and after, same hinge",
    text: "Rust on the left, a night in vinegar on the right. The screw holes were older than the door.",
    ts: "4d",
    stats: stats(26, 7, 5),
  },
  {
    id: "p14",
    author: "Elder Benedita Countinghouse",
    kind: "text",
    scope: "following",
    regionId: "ledger-marches",
    title: "On lending to a friend",
    text: "Write the sum on two slips, and each keeps one. It isn’t distrust. It is so that you can both forget it until the day it’s due.",
    ts: "5d",
    stats: stats(44, 15, 8),
  },
];

/** The gatherings that the front page announces. */
export const GATHERINGS: readonly { id: string; title: string; regionId: RegionId; when: string }[] = [
  { id: "ev1", title: "Circle forming in the Ledger Marches", regionId: "ledger-marches", when: "Tonight · 8PM" },
  { id: "ev2", title: "Storm-season build muster", regionId: "forge-reaches", when: "Saturday" },
  { id: "ev3", title: "Agora recitation night", regionId: "agora-basin", when: "First Friday" },
  { id: "ev4", title: "Bridge open house — no one turned away", regionId: "bridge-shallows", when: "Weekly" },
];
