import type { FrontStory } from "./stories.tsx";

export type { FrontStory };

/** What `FrontStories` has put into the page. */
export const storiesHere = (): readonly FrontStory[] =>
  JSON.parse(document.getElementById("stories")?.textContent ?? "[]") as FrontStory[];
