import { useEffect, useState } from "react";
import { SITE } from "#common/members/server.ts";
import { minutesOf } from "#common/paper/desk-text.ts";
import { type DeskArticle, deskOf, pieceAt, publishedOn, writerOf } from "#common/paper/members-desk.ts";
import { Written } from "#common/paper/written.tsx";
import { Crossing } from "../crossing/crossing.tsx";
import { Door } from "../site/door.tsx";
import { living } from "../site/living.tsx";

type Shown = { readonly article: DeskArticle } | { readonly fault: string };

const OFFLINE = `Member articles are read from the shared server record, which ${SITE ? "can’t be reached just now" : "is not switched on here yet"}.`;

async function find(slug: string): Promise<Shown> {
  if (!slug) return { fault: "No article was named." };
  const came = await pieceAt(slug);
  if (came.ok) return { article: came.answer };
  return { fault: came.offline ? OFFLINE : (came.err ?? "No article by that address.") };
}

/** One piece of the members' desk, by the slug in the page's address. */
export const Article = living("desk/article.tsx", () => {
  const [shown, show] = useState<Shown>();
  useEffect(() => {
    void find(new URLSearchParams(location.search).get("a") ?? "").then((found) => {
      if ("article" in found)
        document.title = `${found.article.title} · ${deskOf(found.article)} Desk | The Osmera Pellandu`;
      show(found);
    });
  }, []);
  if (shown && "article" in shown) return <Piece article={shown.article} />;
  return (
    <article className="story" aria-live="polite">
      <header>
        <p className="label">The Members’ Desk</p>
        <h1 className="title">{shown ? "Not on the record" : "Reading the record…"}</h1>
      </header>
      {shown && (
        <>
          <p>{shown.fault}</p>
          <p>
            <Door to="paper.html" className="btn primary">
              Read the paper →
            </Door>
          </p>
        </>
      )}
    </article>
  );
});

function Piece({ article }: { article: DeskArticle }) {
  const { title, kicker, status, excerpt, handle, body } = article;
  const writer = <b>{writerOf(article)}</b>;
  const published = publishedOn(article);
  return (
    <article className="story">
      <header>
        <p className="label">
          {[deskOf(article), kicker, status !== "published" && `${status.toUpperCase()}, NOT PUBLIC`]
            .filter(Boolean)
            .join(" · ")}
        </p>
        <h1 className="title">{title}</h1>
        {excerpt && <p className="dek">{excerpt}</p>}
        <p className="byline">
          <span>
            ✎ {handle ? <Crossing to={`member.html?u=${encodeURIComponent(handle)}`}>{writer}</Crossing> : writer}
          </span>
          <span>{deskOf(article)} desk · members’ desk</span>
          {published && <span>{published}</span>}
          <span>◷ {minutesOf(body)} min read</span>
        </p>
      </header>
      <div className="story-body">
        <Written text={body} />
        <p className="closing">
          Written by a member of the record{status === "published" && " and published by the editors"}. No comments on
          the public record: discussion lives inside the tribes.
        </p>
      </div>
    </article>
  );
}
