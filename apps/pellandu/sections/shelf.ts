import type { MembersStory } from "#common/paper/members-stories.ts";
import { SECTIONS } from "#content/stories/sections.ts";
import { articleHref } from "../desk/address.ts";
import { hrefOf } from "../site/addresses.ts";
import { listedIn } from "./listed.ts";
import { plain } from "./plain.ts";
import type { Listed } from "./view.ts";

/** A story as the page lists it. */
export interface Entry extends Listed {
  readonly slug: string;
  /** What can be searched in it; nothing as long as the texts of the edition haven't come. */
  readonly text?: string;
  readonly card: () => HTMLElement;
}

/** The edition, as the page was drawn with it. */
export const editionIn = (grid: HTMLElement): readonly Entry[] =>
  Array.from(grid.children as HTMLCollectionOf<HTMLElement>, (card) => ({
    ...listedIn(card),
    slug: card.dataset.slug!,
    card: () => card,
  }));

/** A member's story gets its card when it comes near: there may be thousands. */
export function entryOf(story: MembersStory, blank: HTMLTemplateElement): Entry & { readonly deskSlug: string } {
  const { from, section, title, dek, body, deskSlug } = story;
  let made: HTMLElement | undefined;
  const card = () => {
    made ??= fill(blank.content.firstElementChild!.cloneNode(true) as HTMLAnchorElement, story);
    return made;
  };
  const text = plain([title, dek, "Written in Zerun", body].join(" "));
  return { section, desks: [], from, slug: `${from}-${story.id}`, text, card, deskSlug };
}

function fill(card: HTMLAnchorElement, story: MembersStory): HTMLElement {
  const { section, title, dek, desk, standing, place } = story;
  card.href =
    story.from === "desk" ? articleHref(story.id) : hrefOf("story.html", `?s=zerun-${encodeURIComponent(story.id)}`);
  card.style.setProperty("--section", SECTIONS[section].accent);
  const say = (selector: string, text: string) => {
    card.querySelector(selector)!.textContent = text;
  };
  say(".label", `${SECTIONS[section].label} · ${desk}`);
  say("b", title);
  say(".dek", dek);
  say("small", standing);
  if (place)
    card.querySelector(".no-picture")!.append(Object.assign(document.createElement("i"), { textContent: place }));
  return card;
}
