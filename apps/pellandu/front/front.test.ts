import { expect, test } from "vitest";
import { OSMERA_STORIES } from "#content/stories/edition.ts";
import { doorsFor } from "./search-index.ts";
import type { FrontStory } from "./stories-here.ts";
import { leadIn, leadingSection, picksOf } from "./todays.ts";

const stories = OSMERA_STORIES.map((story): FrontStory => ({ ...story, words: [] }));

test.each([
  // All three sections lead with their second story on the first of these, with their first on the last.
  "2027-01-01",
  "2027-01-02",
  "2027-01-03",
  "2028-12-31",
  "2027-01-25",
])("on %s each front page leads with its own section, and five picks stand beside it", (day) => {
  const now = new Date(`${day}T00:00`);
  const [broadsheet, home] = [leadingSection(0, now), leadingSection(1, now)];
  expect(home).not.toBe(broadsheet);
  const picks = picksOf(stories, now);
  expect(new Set(picks).size).toBe(5);
  expect(picks).toContain(leadIn(stories, home, now));
});

test("the search finds rooms by their names before it finds them by other words", () => {
  expect(doorsFor("bondage").map(({ href, score }) => [href, score])).toEqual([["history/era-of-bondage.html", 3]]);
  expect(doorsFor("exhibit").length).toBe(6);
  expect(doorsFor("  TIER 0 ")[0]!.href).toBe("register.html");
  expect(doorsFor("xylophone")).toEqual([]);
});
