import { OSMERA_STORIES } from "#content/stories/edition.ts";
import { plain } from "./plain.ts";

const SIGNS: Readonly<Record<string, string>> = { amp: "&", lt: "<", gt: ">", quot: '"', "#x27": "'" };
const wordsOf = (markup: string) =>
  markup.replace(/<[^>]+>/g, " ").replace(/&(amp|lt|gt|quot|#x27);/g, (_all, name: string) => SIGNS[name]!);

/** What can be searched in each story of the edition: 200 KB, which come when somebody searches. */
export const TEXTS: ReadonlyMap<string, string> = new Map(
  OSMERA_STORIES.map(({ slug, title, dek, topics, body }) => [
    slug,
    plain([title, dek, ...topics, wordsOf(body)].join(" ")),
  ]),
);
