import { createRoot } from "react-dom/client";
import { session } from "#common/members/ledger.ts";
import { storiesOf } from "#common/paper/own-stories.ts";
import { opened } from "../site/member.ts";
import { ownStories } from "./own.ts";
import { OwnStory } from "./own-story.tsx";

export async function drawOwn(id: string, host: HTMLElement): Promise<boolean> {
  await Promise.all([ownStories.open(), opened()]);
  const found = storiesOf(session()?.handle ?? "", ownStories.now()).find((story) => story.id === id);
  if (!found) return false;
  document.title = `${found.title} · Written in Zerun | The Osmera Pellandu`;
  host.replaceChildren();
  createRoot(host).render(<OwnStory story={found} />);
  return true;
}
