import type { ReactNode } from "react";
import { Door } from "../site/door.tsx";
import { paper } from "./address.ts";

interface Head {
  /** The last step of the way here: a section, or a kind of stories. */
  within: ReactNode;
  kicker: string;
  title: string;
  dek: string;
  /** Who wrote it, when, how long it is: one `span` each. */
  children: ReactNode;
}

export const StoryHead = ({ within, kicker, title, dek, children }: Head) => (
  <header>
    <nav className="crumbs" aria-label="Where this story stands">
      <Door to={paper()}>The Newspaper</Door>
      <span aria-hidden="true">/</span>
      {within}
    </nav>
    <p className="label">{kicker}</p>
    <h1 className="title">{title}</h1>
    <p className="dek">{dek}</p>
    <p className="byline">{children}</p>
  </header>
);

interface Source {
  readonly label: string;
  readonly url: string;
}

/** The marks in the text lead here. Of a member's sources only safe addresses become links. */
export const Sources = ({ sources }: { sources: readonly Source[] }) =>
  sources.length > 0 && (
    <section className="story-box sources">
      <h2>Sources</h2>
      <ol>
        {sources.map(({ url, label }, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: their number is their name
          <li key={place} id={`src-${place + 1}`}>
            {url.startsWith("https://") ? (
              <a href={url} rel="noopener">
                {label || url}
              </a>
            ) : (
              label
            )}
          </li>
        ))}
      </ol>
    </section>
  );
