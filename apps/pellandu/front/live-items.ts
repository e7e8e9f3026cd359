import * as v from "valibot";
import { ask } from "#common/members/server.ts";
import { deskOf, publishedOn } from "#common/paper/members-desk.ts";
import { articleHref } from "../desk/address.ts";
import { published } from "../desk/published.ts";
import type { FeedItem } from "./feed-items.ts";

const text = v.optional(v.nullable(v.string()), "");
const Dispatch = v.object({ title: v.string(), text, scope: text, tribe: text, author: text, at: text });

const LONGEST = 240;
const PIECES = 6;
const DISPATCHES = 8;

const dayOf = (at: string | null) => {
  const day = new Date(at || Number.NaN);
  return Number.isNaN(day.getTime()) ? "" : day.toLocaleDateString(undefined, { month: "short", day: "numeric" });
};

/** What the desk has published and the world has said last. One odd dispatch is left out, not the list. */
export async function liveItems(): Promise<readonly FeedItem[]> {
  const [pieces, world] = await Promise.all([published(), ask("social.php?a=world")]);
  const posts = world.ok && Array.isArray(world.posts) ? world.posts : [];
  return [
    ...pieces.slice(0, PIECES).map(
      (piece): FeedItem => ({
        cat: "Current News",
        patch: "#6b1c1c",
        title: piece.title,
        body: piece.excerpt,
        meta: `${deskOf(piece)} desk · by ${piece.author || "a member"} · ${publishedOn(piece)}`,
        href: articleHref(piece.slug),
      }),
    ),
    ...posts
      .flatMap((post) => {
        const read = v.safeParse(Dispatch, post);
        return read.success ? read.output : [];
      })
      .slice(0, DISPATCHES)
      .map(({ title, text, scope, tribe, author, at }): FeedItem => {
        const words = text ?? "";
        return {
          cat: "Kelmora",
          patch: "#3a7ca5",
          title,
          body: words.length > LONGEST ? `${words.slice(0, LONGEST)}…` : words,
          meta: `${scope === "tribe" ? `Tribe · ${tribe}` : "World Stream"} · ${author} · ${dayOf(at)}`,
          href: "kelmora-link.html?to=kelmora.html",
        };
      }),
  ];
}
