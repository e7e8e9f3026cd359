import { SiteFrame } from "../frame/site-frame.tsx";
import { WING_DOORS } from "../history/exhibit.tsx";
import { hrefOf, stands } from "../site/addresses.ts";
import { Catalog } from "./catalog.tsx";
import { ENTRIES } from "./records.ts";

export const CatalogPage = () => (
  <SiteFrame here="catalog.html" doors={WING_DOORS}>
    <div className="repository page-column">
      <header>
        <p className="label">Archives · independent works</p>
        <h1 className="title">The Repository</h1>
        <p className="soft">
          The works on which the house’s lives and galleries stand, the university’s workbooks, and what the house has
          made itself. Each says who wrote it, and when.
        </p>
      </header>
      <Catalog entries={ENTRIES} />
    </div>
  </SiteFrame>
);

/** The catalog stands with the issue archive, which leads on to it. */
const archive = () => hrefOf(stands("paper.html") ? "paper.html" : "catalog.html");

export const Repository = () => (
  <main className="lead-on" data-to={archive()}>
    <p>The Repository now lives with the Issue Archive — four collections under one roof.</p>
    <a href={archive()}>Opening the Repository…</a>
  </main>
);
