import type { Address } from "../site/addresses.ts";

/** What goes on in a world, and where it leads: without an address, to the world's own door. */
export type Notice = readonly [kicker: string, text: string, to?: Address, at?: string];

/** One corner of the house, or its reader in the middle. */
export interface Place {
  readonly id: string;
  readonly name: string;
  readonly color: string;
  readonly door: readonly [to: Address, label: string];
  readonly wire: readonly Notice[];
}

/** It circles around the reader: on which ring, how fast (radians a millisecond, backwards below zero), from where. */
export interface World extends Place {
  readonly orbit: readonly [ring: number, speed: number, start: number];
}

const world = (
  id: string,
  name: string,
  color: string,
  orbit: World["orbit"],
  door: World["door"],
  ...wire: readonly Notice[]
): World => ({ id, name, color, orbit, door, wire });

export const WORLDS: readonly World[] = [
  world(
    "newspaper",
    "Newspaper",
    "#e0b34c",
    [0, 0.0002, 0.7],
    ["newspaper.html", "Open the Newspaper →"],
    ["Out now", "The first edition · 75 stories in three sections", "paper.html"],
    ["Announcement", "The Repository’s four doors are open — archive & library", "repository.html"],
    ["Editorial", "Charter Editorial — this month’s argument, in print", "newspaper.html", "#charter"],
  ),
  world(
    "university",
    "University",
    "#6b9bff",
    [0, -0.00016, 3.6],
    ["university.html", "Enter the University →"],
    ["Seats open", "The 101 block — every Common Core course open to every reader"],
    ["University updates", "New lectures posted across the 101 block — ranking tracked live"],
    ["Minting", "Seal a course, mint $IN — half credit banks for non-bredrens"],
    ["Announcement", "Six academies of work, wealth, and enterprise"],
  ),
  world(
    "kelmora",
    "Kelmora · Agora",
    "#55dd77",
    [1, 0.00012, 1.9],
    ["kelmora.html", "Enter the Agora →"],
    ["Circles", "Campfires forming around current questions — free from Navigator"],
    ["Tribe updates", "Open tribes posting now — Crew can view, Navigators and above speak"],
    ["Tribes", "Voice is earned, then spent — 1 $UN to speak inside a tribe"],
    ["Directory", "The whole living planet as a readable list", "kelmora.html", "#directory"],
  ),
  world(
    "exhibits",
    "The Exhibits",
    "#e0654c",
    [1, -0.00009, 5.0],
    ["history/index.html", "Walk the History Wing →"],
    ["Now walking", "Era of Dominion — the rebuilt walk is open", "history/era-of-dominion.html"],
    ["Exhibit", "Era of Bondage — West Africa’s enslavement, on the record", "history/era-of-bondage.html"],
    ["Exhibit", "The First Rebellion — and the Second, side by side", "history/the-first-rebellion.html"],
  ),
  world(
    "kulimba",
    "Kulimba",
    "#b47fe0",
    [2, 0.00007, 2.8],
    ["kulimba.html", "Stand with Kulimba →"],
    ["Alliance", "The allied hand — standing and building outward"],
    ["Announcement", "Presence earns — $AT mints at talks, walks, and recitations"],
  ),
  world(
    "portal",
    "App Portal",
    "#e09a4c",
    [2, -0.00005, 5.6],
    ["portal.html", "Open the Portal →"],
    ["Coming soon", "The Fraternal Brotherhood App — the fraternity is app-only"],
    ["The bridge", "Your web record syncs — half credit banked until The Call", "portal.html", "#sync"],
  ),
];
