// A plain script at the end of a front page, which waits for it: with another day's lead the page would jump each time
// that it opens.
import { ORDER, SECTIONS } from "#content/stories/sections.ts";
import { storyHref } from "../story/address.ts";
import { type FrontStory, storiesHere } from "./stories-here.ts";
import { leadIn, leadingSection, picksOf } from "./todays.ts";

const stories = storiesHere();
const all = <Kind extends HTMLElement = HTMLElement>(selector: string, within: ParentNode = document) =>
  within.querySelectorAll<Kind>(selector);
const made = (tag: string, text: string, more: object = {}) =>
  Object.assign(document.createElement(tag), { textContent: text }, more);

function fill(host: HTMLElement, story: FrontStory) {
  const { name } = SECTIONS[story.section];
  const href = storyHref(story.slug);
  const texts: Readonly<Record<string, string>> = {
    chip: `${name} · ${story.desk}`,
    title: story.title,
    meta: `${story.kind} · ${story.minutes} min read`,
    credit: story.credit ? `Picture: ${story.credit}` : name,
  };
  for (const [part, text] of Object.entries(texts)) for (const place of all(`.${part}`, host)) place.textContent = text;
  for (const link of all<HTMLAnchorElement>("a[data-to-lead]", host)) link.href = href;
  for (const picture of all<HTMLImageElement>("img", host)) {
    picture.hidden = !story.image;
    if (story.image) picture.src = story.image;
  }
  for (const place of all(".words", host))
    place.replaceChildren(made("p", story.dek, { className: "dek" }), ...story.words.map((text) => made("p", text)));
}

const leads = new Set<string>();
for (const host of all("[data-lead]")) {
  const lead = leadIn(stories, leadingSection(Number(host.dataset.lead)));
  leads.add(lead.slug);
  fill(host, lead);
}

// Each list holds one story more than it shows: the lead is not told twice.
for (const rail of all("[data-rail]")) {
  let left = Number(rail.dataset.rail);
  for (const story of all("[data-slug]", rail)) story.hidden = leads.has(story.dataset.slug!) || left-- <= 0;
}

for (const list of all("[data-picks]"))
  list.replaceChildren(
    ...picksOf(stories).map((story) => {
      const row = document.createElement("li");
      row.append(
        made("a", story.title, { href: storyHref(story.slug) }),
        made("small", `${SECTIONS[story.section].name} · ${story.desk}`),
      );
      return row;
    }),
  );

for (const place of all("[data-leads]")) {
  const section = ORDER[Number(place.dataset.leads)]!;
  place.textContent = `${SECTIONS[section].name} — ${leadIn(stories, section).title}`;
}

for (const place of all("[data-date]"))
  place.textContent = new Date().toLocaleDateString("en-US", {
    weekday: "long",
    month: "long",
    day: "numeric",
    year: "numeric",
  });
