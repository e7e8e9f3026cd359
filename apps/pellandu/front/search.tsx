import { type FormEvent, useEffect, useState } from "react";
import { Door } from "../site/door.tsx";
import { living } from "../site/living.tsx";
import { zerunHref } from "../story/zerun.ts";
import { doorsFor } from "./search-index.ts";

const count = (n: number, query: string) => {
  if (!n) return `Nothing in the index answers to “${query}”. Try a desk, an exhibit, or a coin.`;
  return `${n} ${n === 1 ? "door answers" : "doors answer"} to “${query}”.`;
};

export const SiteSearch = living("front/search.tsx", () => {
  const [query, setQuery] = useState("");
  useEffect(() => setQuery(new URLSearchParams(location.search).get("q") ?? ""), []);
  const found = doorsFor(query, Boolean(zerunHref()));
  const words = query.trim().toLowerCase();
  const open = (event: FormEvent) => {
    event.preventDefault();
    if (found[0]) location.assign(found[0].href);
  };
  return (
    <search>
      <form onSubmit={open}>
        <input
          className="input"
          type="search"
          aria-label="Search the record"
          placeholder="Try “bondage”, “circle”, “regalia”, “sync”…"
          value={query}
          onChange={({ target }) => setQuery(target.value)}
        />
        <p role="status">{words && count(found.length, words)}</p>
        <ul className="found-doors">
          {found.map(({ label, href, tag }) => (
            <li key={label}>
              <a href={href}>
                <small>{tag}</small>
                <b>{label}</b>
              </a>
            </li>
          ))}
        </ul>
        {words && (
          <p className="row">
            <Door to="paper.html" at={`?q=${encodeURIComponent(query.trim())}`}>
              Look for it in the paper’s stories →
            </Door>
          </p>
        )}
      </form>
    </search>
  );
});
