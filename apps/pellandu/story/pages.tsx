import { OSMERA_STORIES } from "#content/stories/edition.ts";
import { SECTIONS } from "#content/stories/sections.ts";
import { StoryPage } from "./story-page.tsx";

/** The edition's stories as pages, by their addresses. */
export const storyPages = () =>
  Object.fromEntries(
    OSMERA_STORIES.map((story) => [
      `stories/${story.slug}.html`,
      {
        title: `${story.title} · ${SECTIONS[story.section].name} | The Osmera Pellandu`,
        whole: true as const,
        about: story.dek,
        // biome-ignore lint/correctness/noComponentHookFactories: drawn once, when the package is built
        Draw: () => <StoryPage story={story} />,
      },
    ]),
  );
