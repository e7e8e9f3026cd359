import { type FormEvent, useState } from "react";
import { SECTIONS } from "#content/stories/sections.ts";
import { plain } from "../sections/plain.ts";
import { type Address, hrefOf, stands } from "../site/addresses.ts";
import { living } from "../site/living.tsx";
import { storyHref } from "../story/address.ts";
import { storiesHere } from "./stories-here.ts";

const PAGES: readonly (readonly [label: string, to: Address, at: string, tag: string])[] = [
  ["Newspaper — the public broadsheet", "newspaper.html", "", "Read"],
  ["The Public Notebook — essays, dispatches & field notes", "index.html", "#open-notebook", "Write"],
  ["The Members’ Desk — write for the paper", "desk.html", "", "Write"],
  ["The Paper — every section: The Record, The Present, Tomorrow", "paper.html", "", "Read"],
  ["Charter Editorial — On the Right to Remember", "newspaper.html", "#charter", "Read"],
  ["Kulimba — charity, community building & fundraising", "kulimba.html", "", "Charity"],
  ["Kelmora — sister-world globe preview", "kelmora.html", "", "Connect"],
  ["Kelmora — continue to the living planet", "kelmora-link.html", "?to=index.html", "Connect"],
  ["The Repository — archive & library", "repository.html", "", "Study"],
  ["Osmera Pellandu University", "university.html", "", "Study"],
  ["Osmera Lite and Embric Dusken — the desktop downloads", "downloads/index.html", "", "Software"],
  ["Osmera Prime — the coming desktop", "downloads/index.html", "#osx", "Software"],
  ["The exhibits — history wing", "history/index.html", "", "Read"],
  ["Register — claim Tier 0", "register.html", "", "Rise"],
];
const MOST_STORIES = 4;
const MOST = 7;

function hits(query: string) {
  const word = plain(query.trim());
  if (!word) return [];
  const stories = storiesHere()
    .filter(({ title, dek, desk }) => plain(`${title} ${dek} ${desk}`).includes(word))
    .slice(0, MOST_STORIES)
    .map(({ title, slug, section }) => ({ label: title, href: storyHref(slug), tag: SECTIONS[section].name }));
  const pages = PAGES.filter(([label, to]) => stands(to) && plain(label).includes(word)).map(
    ([label, to, at, tag]) => ({ label, href: hrefOf(to, at), tag }),
  );
  const all = [...stories, ...pages].slice(0, MOST);
  const record = hrefOf("search.html", `?q=${encodeURIComponent(query.trim())}`);
  return all.length ? all : [{ label: `Look for “${query.trim()}” across the record`, href: record, tag: "Search" }];
}

/** Finds a story or a room while one types. Enter opens the first of what stands there now. */
export const QuickSearch = living("front/quick-search.tsx", () => {
  const [query, setQuery] = useState("");
  const found = hits(query);
  const open = (event: FormEvent) => {
    event.preventDefault();
    location.assign(found[0]?.href ?? hrefOf("paper.html"));
  };
  return (
    <search>
      <form className="quick-search" onSubmit={open}>
        <input
          className="input"
          type="search"
          aria-label="Search the site"
          placeholder="Search the paper, notebook, archive, charity, and sister world…"
          enterKeyHint="go"
          autoComplete="off"
          value={query}
          onChange={({ target }) => setQuery(target.value)}
        />
        {found.length > 0 && (
          <ul>
            {found.map(({ label, href, tag }) => (
              <li key={href + label}>
                <a href={href}>
                  <small>{tag}</small> {label}
                </a>
              </li>
            ))}
          </ul>
        )}
      </form>
    </search>
  );
});
