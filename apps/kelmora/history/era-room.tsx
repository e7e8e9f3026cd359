import { useRef, useState } from "react";
import { ERAS, type EraEvent } from "#content/history/eras.ts";
import { openLink } from "#kit/host/native.ts";
import { Icon } from "#kit/icons/icon.tsx";
import { Empty } from "#kit/parts/panel.tsx";
import { Tabs } from "#kit/parts/segments.tsx";
import { Room } from "#kit/rooms/room.tsx";
import type { Places } from "../frame/places.ts";
import { titleOf } from "./era-words.ts";
import "./era.css";

const ALL = "All";

export function EraRoom({ id }: Places["era"]) {
  const era = ERAS.find((era) => era.id === id);
  const [tag, setTag] = useState(ALL);
  const moments = useRef<HTMLOListElement>(null);
  if (!era)
    return (
      <Room title="Era">
        <Empty icon="museum" title="No era by that name" />
      </Room>
    );

  const { intro, stats, events } = era;
  const title = titleOf(era);
  const tags = [...new Set(events.flatMap((event) => event.tag ?? []))];
  const choose = (next: string) => {
    setTag(next);
    // Whoever has read far down begins with the first that is left.
    if (moments.current!.getBoundingClientRect().top < 0) moments.current!.scrollIntoView();
  };
  return (
    <Room title={title}>
      <div className="era">
        <header className="era-hero">
          <p className="label">The History Wing</p>
          <h2 className="title">{title}</h2>
          {intro && <p className="soft">{intro}</p>}
        </header>
        {stats.length > 0 && (
          <dl className="era-stats">
            {stats.map(({ number, label }) => (
              <div key={label} className="card">
                <dt>{label}</dt>
                <dd>{number}</dd>
              </div>
            ))}
          </dl>
        )}
        {tags.length > 1 && (
          <div className="era-tags">
            <Tabs
              label="Which moments"
              options={[ALL, ...tags].map((value) => ({ value, label: value }))}
              value={tag}
              onChange={choose}
            />
          </div>
        )}
        <ol ref={moments} className="era-moments">
          {events
            .filter((event) => tag === ALL || event.tag === tag)
            .map((event) => (
              <Moment key={event.title} {...event} />
            ))}
        </ol>
      </div>
    </Room>
  );
}

const LONGEST_LABEL = 32;

const Moment = ({ date, title, body, links, tag, obstruction }: EraEvent) => (
  <li data-obstruction={obstruction || undefined}>
    <article className="card">
      {date && <p className="era-date">{date}</p>}
      <h3>{title}</h3>
      {tag && <p className="era-tag">{obstruction ? `Obstruction · ${tag}` : tag}</p>}
      {body.map((text) => (
        <p key={text}>{text}</p>
      ))}
      {links.length > 0 && (
        <div className="era-links">
          {links.map(({ label, url }) => (
            <button key={url} type="button" className="btn outline" onClick={() => openLink(url)}>
              {label.slice(0, LONGEST_LABEL)} <Icon name="external" size={15} />
            </button>
          ))}
        </div>
      )}
    </article>
  </li>
);
