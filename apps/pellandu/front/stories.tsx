import { OSMERA_STORIES } from "#content/stories/edition.ts";
import type { SectionId } from "#content/stories/sections.ts";

/** A story as a front page needs it: all of them, for which one leads depends on the day. */
export interface FrontStory {
  readonly slug: string;
  readonly section: SectionId;
  readonly title: string;
  readonly dek: string;
  readonly desk: string;
  readonly kind: string;
  readonly minutes: number;
  readonly order: number;
  readonly image: string;
  readonly credit: string;
  /** The first paragraphs, as plain text. */
  readonly words: readonly string[];
}

const ENTITIES: Readonly<Record<string, string>> = { amp: "&", lt: "<", gt: ">", quot: '"', "#x27": "'" };
const plain = (markup: string) =>
  markup
    .replace(/<sup>.*?<\/sup>/g, "")
    .replace(/<[^>]+>/g, "")
    .replace(/&(#?\w+);/g, (_all, name: string) => ENTITIES[name] ?? "")
    .trim();

const SUBSTANTIAL = 60;
const MOST = 3;

/** What a story says at its beginning: no headings, no warning that it is a forecast, no marks of its sources. */
export const firstWords = (body: string): string[] =>
  Array.from(body.matchAll(/<p>(.*?)<\/p>/g), ([, paragraph]) => plain(paragraph!))
    .filter((text) => text.length > SUBSTANTIAL && !text.startsWith("Forecast:"))
    .slice(0, MOST);

/** They stand in the page as data, and the script beside them chooses today's. */
export const FrontStories = ({ hasWords = true }: { hasWords?: boolean }) => {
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
      words: hasWords ? firstWords(body) : [],
    }),
  );
  const text = { __html: JSON.stringify(stories).replaceAll("<", "\\u003c") };
  // biome-ignore lint/security/noDangerouslySetInnerHtml: data, which no browser runs
  return <script type="application/json" id="stories" dangerouslySetInnerHTML={text} />;
};
