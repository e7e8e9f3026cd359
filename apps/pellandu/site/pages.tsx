import { SITE } from "#common/members/server.ts";
import { AppEntry } from "../app/entry.tsx";
import { MANIFEST } from "../app/manifest.ts";
import { ToKelmora, ToLorvane } from "../crossing/pages.tsx";
import { ArticlePage, DeskPage } from "../desk/pages.tsx";
import { Family } from "../house/family.tsx";
import { InnerOrder } from "../house/inner-order.tsx";
import { Downloads, Guidelines, NotFound, Privacy, Terms } from "../house/pages.tsx";
import { RegisterPage, SignInPage } from "../join/pages.tsx";
import { SectionsPage } from "../sections/sections-page.tsx";
import { ComingSoon } from "../soon/coming-soon.tsx";
import { StoryByName } from "../story/by-name.tsx";
import { storyPages } from "../story/pages.tsx";
import type { Standing } from "./addresses.ts";
import { type Drawn, drawPage, type Page, siteMap } from "./document.tsx";

/** All pages of a kind, by their addresses. */
type Many = () => Readonly<Record<string, Page>>;

const PAGES: Readonly<Record<Standing, Page | Many>> = {
  "app/index.html": {
    title: "The Osmera Pellandu — App",
    whole: true,
    about: "The record of the diaspora: newspaper, exhibits, repository, university and tribes.",
    Draw: AppEntry,
    head: '<link rel="manifest" href="manifest.webmanifest"><link rel="apple-touch-icon" href="/apps/pellandu/app/icon-192.png">',
  },
  "login.html": {
    title: "Sign in / Register — Tier 0 Crew | The Osmera Pellandu",
    whole: true,
    about: "One account for The Osmera Pellandu and Kelmora.",
    Draw: SignInPage,
  },
  "register.html": { title: "Register — Claim Tier 0", Draw: RegisterPage },
  "kelmora-link.html": { title: "To Kelmora", Draw: ToKelmora, script: "crossing/lead-on.ts" },
  "university.html": {
    title: "The Lorvane — The Osmera Pellandu",
    whole: true,
    Draw: ToLorvane,
    script: "crossing/lead-on.ts",
    head: '<noscript><meta http-equiv="refresh" content="2; url=kelmora-link.html?to=lorvane/index.html"></noscript>',
  },
  "paper.html": {
    title: "The Paper · Every Section | The Osmera Pellandu",
    whole: true,
    about:
      "Every story in The Osmera Pellandu: The Record (history), The Present (explainers) and Tomorrow (forecasts), with sources, quizzes and links to free Lorvane courses.",
    Draw: SectionsPage,
    // The first picture waits for the whole list, and for the script behind it.
    head: `<link rel="expect" blocking="render" href="#listed">${SITE ? `<link rel="canonical" href="https://${SITE}/paper.html">` : ""}`,
  },
  "stories/*.html": storyPages,
  "story.html": {
    title: "The Osmera Pellandu · The Newspaper",
    whole: true,
    about: "A story from The Osmera Pellandu, the newspaper and public notebook of the diaspora.",
    Draw: StoryByName,
  },
  "desk.html": {
    title: "Write for the Paper · The Members' Desk | The Osmera Pellandu",
    whole: true,
    Draw: DeskPage,
  },
  "article.html": { title: "The Members' Desk", Draw: ArticlePage },
  "family.html": {
    title: "Tavrin Systems · the family",
    whole: true,
    about:
      "Tavrin Systems: Kelmora, The Osmera Pellandu, the Lorvane, Varnhollow: Embric Dusken and Tavrin Systems: Osmera Prime. One family, one account, one record.",
    Draw: Family,
  },
  "fraternity.html": {
    title: "Osmera Pellandu — The Inner Order",
    about: "The fraternity layer of The Osmera Pellandu — private, app-only, earned.",
    Draw: InnerOrder,
  },
  "downloads/index.html": { title: "Downloads", about: "Software for a computer of your own.", Draw: Downloads },
  "legal/terms.html": { title: "Terms of the House", Draw: Terms },
  "legal/privacy.html": { title: "Privacy", Draw: Privacy },
  "legal/guidelines.html": { title: "Community Guidelines", Draw: Guidelines },
  "404.html": { title: "The record has no page by that name", Draw: NotFound },
  "globe/coming-soon.html": {
    title: `${SITE ?? "The Osmera Pellandu"} — Coming Soon`,
    whole: true,
    Draw: ComingSoon,
    script: "soon/coming-soon.ts",
    head: '<meta name="robots" content="noindex">',
  },
};

/** The whole site, and what search engines are told where it has a domain of its own. */
export function drawSite(): { pages: Drawn[]; files: Record<string, string> } {
  const pages = Object.entries(PAGES).flatMap(([address, page]) =>
    Object.entries(typeof page === "function" ? page() : { [address]: page }).map((each) => drawPage(...each)),
  );
  const files = { "app/manifest.webmanifest": JSON.stringify(MANIFEST, null, 2) };
  return {
    pages,
    files: SITE ? { ...files, "sitemap.xml": siteMap(SITE, pages), "robots.txt": robots(SITE) } : files,
  };
}

const CLOSED = ["_archive", "tools", "exhibits/originals", "app", "api", "database"];

const robots = (domain: string) =>
  `User-agent: *\nAllow: /\n${CLOSED.map((folder) => `Disallow: /${folder}/\n`).join("")}Sitemap: https://${domain}/sitemap.xml\n`;
