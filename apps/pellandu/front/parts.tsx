import type { ReactNode } from "react";
import { OSMERA_STORIES } from "#content/stories/edition.ts";
import { SECTIONS, type SectionId } from "#content/stories/sections.ts";
import { storyHref } from "../story/address.ts";
import { StoryCard } from "../story/card.tsx";
import { zerunHref } from "../story/zerun.ts";

/** The lead of the day: the script fills it in before anybody sees the page. `ahead`: of the section that leads. */
export const Lead = ({ ahead }: { ahead: number }) => (
  <article className="lead" data-lead={ahead}>
    <img alt="" width="960" height="540" hidden />
    <p className="label chip">The Paper · First edition</p>
    <h2>
      <a data-to-lead="" href="paper.html" className="title">
        The Osmera Pellandu: the first edition
      </a>
    </h2>
    <p className="by">
      By The Osmera Editorial Desk · <span className="meta" />
    </p>
    <div className="words" />
    <p>
      <a data-to-lead="" href="paper.html" className="more">
        Read the full story, with its sources and quiz →
      </a>
    </p>
    <small className="credit" />
  </article>
);

const first = (section: SectionId, most: number) =>
  OSMERA_STORIES.filter((story) => story.section === section).slice(0, most + 1);

/** A section's first stories without the lead. */
export const Rail = ({ section, most, hasDek = false }: { section: SectionId; most: number; hasDek?: boolean }) => (
  <ul className="rail" data-rail={most}>
    {first(section, most).map(({ slug, desk, title, dek }) => (
      <li key={slug} data-slug={slug}>
        <small>
          {SECTIONS[section].label} · {desk}
        </small>
        <a href={storyHref(slug)}>{title}</a>
        {hasDek && <p>{dek}</p>}
      </li>
    ))}
  </ul>
);

export const CardRail = ({ section, most }: { section: SectionId; most: number }) => (
  <div className="card-rail" data-rail={most}>
    {first(section, most).map((story) => (
      <StoryCard key={story.slug} story={story} data-slug={story.slug} />
    ))}
  </div>
);

/** The two Earths take a phone's memory: they open at a press, in this place. */
export const ZerunTile = ({ children }: { children: ReactNode }) => {
  const href = zerunHref();
  return (
    <section id="lamaro" className="zerun-tile">
      <p className="label">Lamaro? · Then and Now</p>
      <h2>Two Earths, one record.</h2>
      {children}
      {href ? (
        <div className="zerun-stage" data-live="front/open-zerun.ts">
          <button type="button" data-href={href}>
            <i />
            <i />
            <b>Open the two Earths</b>
            <small>The Historical Earth and the Current Earth</small>
          </button>
        </div>
      ) : (
        <p className="soft">The two Earths aren’t in this app yet.</p>
      )}
    </section>
  );
};

export const Block = ({ title, line, children }: { title: string; line?: string; children: ReactNode }) => (
  <section className="block">
    <h2>{title}</h2>
    {line && <p className="soft">{line}</p>}
    {children}
  </section>
);
