import type { CSSProperties } from "react";
import { Crossing } from "../crossing/crossing.tsx";
import { HOUSES } from "../frame/houses.ts";
import { SiteFrame } from "../frame/site-frame.tsx";
import { Door } from "../site/door.tsx";

const SIBLINGS = [
  {
    ...HOUSES.kelmora,
    text: "The family’s social home: the World Stream, the tribes with their circles and kin, member profiles with a Top 8, the Market for real enterprises, and the door to Lorvane.",
    voice: "Warm, communal, alive. A baobab with deep roots.",
    door: <Crossing to="index.html">Enter Kelmora →</Crossing>,
  },
  {
    ...HOUSES.zerun,
    text: "The newspaper of record: the broadsheet, the history wing and its exhibits, the members’ news desk where Navigators write and editors publish, and the Brevane feed.",
    voice: "Measured and archival. Voice is not volume, it is weight.",
    door: <Door to="index.html">Read The Osmera Pellandu →</Door>,
  },
  {
    ...HOUSES.lorvane,
    text: "Founded by the paper, at home on Kelmora: free courses with real lessons and graded mastery, a career map, placement and the learner’s passport. Standing is earned here.",
    voice: "Patient and exacting. Free is the access model, not the standard.",
    door: <Crossing to="lorvane/index.html">Start learning →</Crossing>,
  },
  {
    color: "#f0d878",
    means: "The playable world · Beta",
    name: "Varnhollow: Embric Dusken",
    text: "A journey across ten regions, with shrines to restore and a living civilization to build up again. The beta for Windows also offers the lite desktop edition; it shows what it would set up, and asks.",
    voice: "Playful, ceremonial, brave. A world you can shape.",
    door: (
      <Door to="downloads/index.html" at="#embric">
        Download Embric Dusken Beta →
      </Door>
    ),
  },
  {
    color: "#d4af37",
    means: "The desktop collection",
    name: "Tavrin Systems: Osmera Prime",
    text: (
      <>
        Today it is the light edition, in beta: the game workspace and the core applications, on a modest computer.
        <small>
          Osmera Prime Lite Beta is available for Windows x64. The full Osmera Prime desktop, Apple macOS packages and a
          bootable USB edition are coming soon.
        </small>
      </>
    ),
    voice: "Sovereign and quiet. Local first, yours to shape.",
    door: (
      <Door to="downloads/index.html" at="#collection">
        Explore Osmera Prime releases →
      </Door>
    ),
  },
] as const;

const SHARED = [
  [
    "One account",
    "Register once. The same name, rank and wallet on Kelmora and The Osmera Pellandu, and the sister-site links carry your sign-in across.",
  ],
  [
    "One record",
    "Courses sealed in the Lorvane, posts, listings and published pieces all write to the same member record.",
  ],
  [
    "One ladder",
    "Crew to Navigator to Cartographer and up. Rank rises through learning and service, never through money.",
  ],
  [
    "One coin law",
    "$AT, $IN, $LB, $UN, $HE and $VO are earned by action only, minted by the server under the Law of the Mint.",
  ],
  ["One voice law", "No public comment sections anywhere. Talk happens inside tribes, by sharing, not shouting."],
  ["One honesty", "Internal credentials say internal. Anything kept only in your browser says so."],
] as const;

export const Family = () => (
  <SiteFrame here="family.html" isAlone>
    <div className="family">
      <p className="label">Tavrin Systems</p>
      <h1 className="title">
        One family, <em>five siblings.</em>
      </h1>
      <p className="lead">
        Tavrin Systems is the house behind Kelmora, The Osmera Pellandu, Lorvane, Varnhollow: Embric Dusken and Osmera
        Prime. The websites share one account and one record; the desktop collection carries a part of them onto your
        own computer. Each sibling keeps a voice of its own.
      </p>
      <ul className="siblings" aria-label="The siblings">
        {SIBLINGS.map(({ color, means, name, text, voice, door }) => (
          <li
            key={name}
            style={{ "--own": color } as CSSProperties}
            id={means === "The desktop collection" ? "os" : undefined}
          >
            <p className="role">{means}</p>
            <h2>{name}</h2>
            <p>{text}</p>
            <p className="voice">{voice}</p>
            {door}
          </li>
        ))}
      </ul>
      <h2>What the family shares</h2>
      <ul className="shared">
        {SHARED.map(([title, line]) => (
          <li key={title}>
            <b>{title}</b>
            {line}
          </li>
        ))}
      </ul>
      <h2>The laws every sibling keeps</h2>
      <p className="laws">
        No Infinite Money · No Fabricated Essence · No Infinite Bounties · No Permanent Lockout · Guaranteed Mobility ·
        No Treasury Capture · The Certification Bridge
        <br />
        Wealth ≠ Rank · Rank ≠ Wallet · Essence ≠ Money · Certificate ≠ Fiction
      </p>
      <p className="closing">Made for whoever comes next. Tavrin Systems, one house with five doors.</p>
    </div>
  </SiteFrame>
);
