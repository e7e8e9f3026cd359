import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { render } from "vitest-browser-react";
import { OWN_STORIES, type OwnStory as Story } from "#common/paper/own-stories.ts";
import { OwnStory } from "./own-story.tsx";

test.each<[Story["status"], boolean]>([
  ["draft", true],
  ["returned", true],
  ["sent", false],
  ["published", false],
])("a story that is %s: whether only its writer can see it", async (status, isAlone) => {
  const story = OWN_STORIES.lists.stories.read({ id: "well", section: "today", title: "The well", status })!;
  await render(<OwnStory story={story} />);
  await expect.element(page.getByRole("heading", { name: "The well" })).toBeVisible();
  expect(page.getByText("Only you can see this story").elements()).toHaveLength(Number(isAlone));
});
