import { lazily } from "#common/lazily.ts";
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

/** What `FrontStories` has put into the page. */
export const storiesHere = lazily(
  (): readonly FrontStory[] => JSON.parse(document.getElementById("stories")!.textContent) as FrontStory[],
);
