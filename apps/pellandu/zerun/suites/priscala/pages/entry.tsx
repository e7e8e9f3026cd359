import { useEffect } from "react";
import { type BookEntry, ENTRIES } from "#content/book/book.ts";
import type { Listed } from "#content/book/contents.ts";
import { runsOf } from "#content/book/marks.ts";
import { SCHOOLS } from "#content/book/schools.ts";
import { openLink } from "#kit/host/native.ts";
import { FigureFrame } from "../figures/frame.tsx";
import { PlateFrame } from "../plates/frame.tsx";
import { markRead } from "../reading/progress.ts";
import { pageOf } from "./marks.tsx";
import { Quiz } from "./quiz.tsx";
import "./entry.css";

export function EntryPage({ heading }: { heading: Listed }) {
  const at = ENTRIES.findIndex(({ id }) => id === heading.id);
  const entry = ENTRIES[at]!;
  const school = SCHOOLS.find(({ id }) => id === entry.vol)!;
  useEffect(() => markRead(entry.id), [entry.id]);
  return (
    <article className="entry" data-school={entry.vol}>
      <p className="run-head">
        <span>
          {school.num} — {school.title}
        </span>
        <span>page {pageOf(entry)}</span>
      </p>
      <header>
        <p className="label">
          Entry {String(entry.n).padStart(2, "0")} of {ENTRIES.length}
        </p>
        <h1>{entry.title}</h1>
        <p className="lede">{entry.lede}</p>
      </header>
      <div className="columns">
        <div id="entryBody">
          {entry.body.map((paragraph) => (
            <Paragraph key={paragraph} text={paragraph} />
          ))}
        </div>
        <Margin entry={entry} />
      </div>
      <div id="plateSlot">
        <PlateFrame plate={entry.plate} />
      </div>
      <div id="demoSlot">
        <FigureFrame figure={entry.demo} />
      </div>
      <References refs={entry.refs} />
      <div id="quizSlot">
        <Quiz id={entry.id} />
      </div>
      <Neighbors before={ENTRIES[at - 1]} next={ENTRIES[at + 1]} />
      <footer>
        PRISCALA · {school.num} · entry {entry.n}
      </footer>
    </article>
  );
}

const Paragraph = ({ text }: { text: string }) => (
  <p>
    {runsOf(text).map(({ text, mark: Mark }, at) =>
      // biome-ignore lint/suspicious/noArrayIndexKey: a paragraph never changes
      Mark ? <Mark key={at}>{text}</Mark> : text,
    )}
  </p>
);

const Margin = ({ entry }: { entry: BookEntry }) => (
  <aside>
    <section>
      <h2>Fast facts</h2>
      <dl>
        {entry.facts.map(([label, text]) => (
          <div key={label}>
            <dt>{label}</dt>
            <dd>{text}</dd>
          </div>
        ))}
      </dl>
    </section>
    <section className="debate">
      <h2>Evidence & debate</h2>
      {entry.fails.map((text) => (
        <p key={text}>
          <span aria-hidden="true">⚖ </span>
          {text}
        </p>
      ))}
    </section>
  </aside>
);

const References = ({ refs }: Pick<BookEntry, "refs">) => (
  <section className="references">
    <h2>References & further reading</h2>
    <ol>
      {refs.map(({ title, publisher, published, url }) => (
        <li key={url + title}>
          <a
            href={url}
            rel="noreferrer"
            onClick={(event) => {
              event.preventDefault();
              openLink(url);
            }}
          >
            {title}
          </a>{" "}
          ({[publisher, published].filter(Boolean).join(", ")})
        </li>
      ))}
    </ol>
  </section>
);

const Neighbors = ({ before, next }: { before?: BookEntry; next?: BookEntry }) => (
  <nav className="neighbors" aria-label="Entries before and after this one">
    {before && (
      <a href={`#/entry/${before.id}`} rel="prev">
        <small>← prev</small> <span>{before.title}</span>
      </a>
    )}
    {next && (
      <a href={`#/entry/${next.id}`} rel="next">
        <small>next →</small> <span>{next.title}</span>
      </a>
    )}
  </nav>
);
