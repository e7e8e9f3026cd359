import { OSMERA_STORIES } from "#content/stories/edition.ts";
import type { FrontStory } from "./stories-here.ts";

const ENTITIES: Readonly<Record<string, string>> = { amp: "&", lt: "<", gt: ">", quot: '"', "#x27": "'" };
const plain = (markup: string) =>
  markup
    .replace(/<sup>.*?<\/sup>/g, "")
    .replace(/<[^>]+>/g, "")
    .replace(/&(#?\w+);/g, (_all, name: string) => ENTITIES[name] ?? "")
    .trim();

const SUBSTANTIAL = 60;

/** What a story says at its beginning: no headings, no warning that it is a forecast, no marks of its sources. */
const firstWords = (body: string, most: number): string[] =>
  Array.from(body.matchAll(/<p>(.*?)<\/p>/g), ([, paragraph]) => plain(paragraph!))
    .filter((text) => text.length > SUBSTANTIAL && !text.startsWith("Forecast:"))
    .slice(0, most);

/**
 * They stand in the page as data, and the script beside them chooses today's lead, which is told with so many of its
 * paragraphs.
 */
export const FrontStories = ({ words }: { words: number }) => {
  const stories = OSMERA_STORIES.map(
    ({ slug, section, title, dek, desk, kind, minutes, order, image, credit, body }): FrontStory => ({
      slug,
      section,
      title,
      dek,
      desk,
      kind,
      minutes,
      order,
      image,
      credit,
      words: firstWords(body, words),
    }),
  );
  const text = { __html: JSON.stringify(stories).replaceAll("<", "\\u003c") };
  // biome-ignore lint/security/noDangerouslySetInnerHtml: data, which no browser runs
  return <script type="application/json" id="stories" dangerouslySetInnerHTML={text} />;
};
