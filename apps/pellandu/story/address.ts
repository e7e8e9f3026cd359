import { type Address, hrefOf, stands, up } from "../site/addresses.ts";

/** Each story of the edition is a document of its own. */
export const storyHref = (slug: string): string => `${up()}stories/${slug}.html`;

/** Where the paper begins: until there is a front page, with all that it holds. */
export const paper = (): Address => (stands("newspaper.html") ? "newspaper.html" : "paper.html");

export const sectionHref = (section: string): string => hrefOf("paper.html", `?section=${section}`);
