import { useEffect, useRef, useState } from "react";
import { whenIdle } from "#common/when-idle.ts";
import { living } from "../site/living.tsx";
import { CATEGORIES, type Category, categoryOf, type FeedItem, passes } from "./feed-filter.ts";

const Card = ({ item: { cat, patch, title, body, meta, href } }: { item: FeedItem }) => (
  <li style={{ borderInlineStartColor: patch }} data-cat={cat}>
    <small>{cat}</small>
    <h3>
      <a href={href}>{title}</a>
    </h3>
    <p>{body}</p>
    <small>{meta}</small>
  </li>
);

/** The community's feed, and what comes into it live. */
export const Feed = living("front/feed.tsx", ({ items }: { items: readonly FeedItem[] }) => {
  const [cat, setCat] = useState<Category>("All");
  const [query, setQuery] = useState("");
  const [live, setLive] = useState<readonly FeedItem[]>([]);
  const [waiting, setWaiting] = useState<readonly FeedItem[]>([]);
  const list = useRef<HTMLUListElement>(null);
  useEffect(() => {
    const asked = new URLSearchParams(location.search);
    setCat(categoryOf(asked.get("cat")));
    setQuery(asked.get("q") ?? "");
    document.documentElement.removeAttribute("data-narrowed");
    return whenIdle(async () => {
      const { liveItems } = await import("./live-items.ts");
      const found = await liveItems();
      // They stand on top. Whoever is reading there must not have the line pushed away.
      if (list.current!.getBoundingClientRect().top > innerHeight) setLive(found);
      else setWaiting(found);
    });
  }, []);
  const isChosen = (item: FeedItem) => passes(item, cat, query);
  const shown = [...live, ...items].filter(isChosen);
  const news = waiting.filter(isChosen).length;
  return (
    <div className="feed">
      <fieldset className="pills">
        <legend className="visually-hidden">Filter the feed</legend>
        {CATEGORIES.map((each) => (
          <button key={each} type="button" aria-pressed={each === cat} onClick={() => setCat(each)}>
            {each}
          </button>
        ))}
      </fieldset>
      <input
        className="input"
        type="search"
        aria-label="Search the feed"
        placeholder="A word of the feed…"
        value={query}
        onChange={({ target }) => setQuery(target.value)}
      />
      <header>
        <h2>Latest entries</h2>
        {news > 0 && (
          <button
            type="button"
            className="btn outline"
            onClick={() => {
              setLive(waiting);
              setWaiting([]);
            }}
          >
            Show {news} new
          </button>
        )}
      </header>
      <ul ref={list}>
        {shown.map((item) => (
          <Card key={`${item.href} ${item.title}`} item={item} />
        ))}
      </ul>
      {!shown.length && (
        <p role="status">
          <b>Nothing on that thread</b> Clear the search or pick another desk.
        </p>
      )}
    </div>
  );
});
