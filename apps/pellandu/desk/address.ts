import { hrefOf } from "../site/addresses.ts";

/** Where a piece of the members' desk is read. */
export const articleHref = (slug: string): string => hrefOf("article.html", `?a=${encodeURIComponent(slug)}`);
