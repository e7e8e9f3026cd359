import { dayNumber, leadOf } from "#common/paper/lead.ts";
import { ORDER, type SectionId } from "#content/stories/sections.ts";
import type { FrontStory } from "./stories-here.ts";

const inOrder = (stories: readonly FrontStory[], section: SectionId) =>
  stories.filter((story) => story.section === section).sort((a, b) => a.order - b.order);

/** The section that leads: the home page is one ahead of the broadsheet, so that they never lead with the same. */
export const leadingSection = (ahead: number, now?: Date): SectionId => ORDER[(dayNumber(now) + ahead) % ORDER.length]!;

export const leadIn = (stories: readonly FrontStory[], section: SectionId, now?: Date): FrontStory =>
  leadOf(inOrder(stories, section), now)!;

const EXTRAS = 2;

/** The editors' picks: each section's lead, and two more. */
export function picksOf(stories: readonly FrontStory[], now?: Date): FrontStory[] {
  const leads = ORDER.map((section) => leadIn(stories, section, now));
  // Second stories first. On some days all three of them lead.
  const extras = stories.filter((story) => story.order > 0 && !leads.includes(story)).sort((a, b) => a.order - b.order);
  return [...leads, ...extras.slice(0, EXTRAS)];
}
