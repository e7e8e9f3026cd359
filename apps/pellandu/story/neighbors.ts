import type { PaperStory } from "#content/stories/publish.ts";

type Known = Pick<PaperStory, "slug" | "section" | "tags">;

const SHARED_TAG = 10;
const SAME_SECTION = 1;
const SHOWN = 3;

/** What else a reader of a story may like. Of two that lie equally near, the earlier one in the edition. */
export function relatedTo<Story extends Known>(story: Story, edition: readonly Story[]): readonly Story[] {
  const nearness = (other: Story) => {
    const shared = other.tags.filter((tag) => story.tags.includes(tag)).length;
    return shared && shared * SHARED_TAG + (other.section === story.section ? SAME_SECTION : 0);
  };
  return edition
    .flatMap((other) => (other.slug === story.slug || !nearness(other) ? [] : [{ other, near: nearness(other) }]))
    .sort((a, b) => b.near - a.near)
    .slice(0, SHOWN)
    .map(({ other }) => other);
}
