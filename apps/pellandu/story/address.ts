import { type Address, hrefOf, up } from "../site/addresses.ts";

/** Each story of the edition is a document of its own. */
export const storyHref = (slug: string): string => `${up()}stories/${slug}.html`;

/** Where the paper begins. */
export const paper = (): Address => "newspaper.html";

export const sectionHref = (section: string): string => hrefOf("paper.html", `?section=${section}`);
