import { minutesOf } from "#common/paper/desk-text.ts";
import { standingOf, yearText } from "#common/paper/members-stories.ts";
import type { OwnStory as Story } from "#common/paper/own-stories.ts";
import { Written } from "#common/paper/written.tsx";
import { SECTIONS } from "#content/stories/sections.ts";
import { sectionHref } from "./address.ts";
import { colored } from "./card.tsx";
import { Sources, StoryHead } from "./parts.tsx";
import { zerunHref } from "./zerun.ts";

/** A story that whoever reads it has written. */
export function OwnStory({ story }: { story: Story }) {
  const { id, section, desk, title, dek, place, body, sources, status } = story;
  const year = section === "history" ? yearText(story.year) : "";
  const zerun = zerunHref(`?open=${section === "history" ? "then" : "now"}&id=${encodeURIComponent(`ms:${id}`)}`);
  return (
    <article className="story" style={colored(section)}>
      <StoryHead
        within={<a href={sectionHref("zerun")}>Written in Zerun</a>}
        kicker={`${SECTIONS[section].label} · ${desk} · Written in Zerun`}
        title={title}
        dek={dek}
      >
        <span>
          By <b>you</b>, in Zerun
        </span>
        {place && <span>{[place, year].filter(Boolean).join(" · ")}</span>}
        <span>◷ {minutesOf(body)} min read</span>
        <span>{standingOf(story)}</span>
      </StoryHead>
      {(status === "draft" || status === "returned") && (
        <p className="note">
          Only you can see this story: it is kept by Zerun in this browser. Send it to the paper’s desk from Zerun; once
          an editor publishes it, it joins Sections for every reader.
        </p>
      )}
      <div className="story-body">
        <Written text={body} />
      </div>
      <footer>
        <Sources sources={sources} />
        {zerun && (
          <section className="story-box">
            <h2>Keep working on it in Zerun</h2>
            <p>Edit it, pin it somewhere else, or send it to the desk from the two Earths.</p>
            <a className="way" href={zerun}>
              <span>Open Zerun</span> <small>Then &amp; Now →</small>
            </a>
          </section>
        )}
      </footer>
    </article>
  );
}
