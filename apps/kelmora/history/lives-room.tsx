import { useState } from "react";
import { unaccented } from "#common/unaccented.ts";
import { LIVES, type LifePortrait } from "#content/history/lives.ts";
import { SidePanel } from "#kit/fold/side-panel.tsx";
import { openLink } from "#kit/host/native.ts";
import { Icon } from "#kit/icons/icon.tsx";
import { Empty } from "#kit/parts/panel.tsx";
import { SearchField } from "#kit/parts/search-field.tsx";
import { Room } from "#kit/rooms/room.tsx";
import { Row, Rows, Section } from "../parts/row.tsx";
import "./lives.css";

/** Letters and figures alone: "popay" finds Po’pay, and "dubois" Du Bois. */
const plain = (text: string) =>
  unaccented(text)
    .toLowerCase()
    .replace(/[^\p{L}\p{N}]/gu, "");
/** What the search looks through. */
const WORDS = new Map(
  LIVES.map((life) => [life, plain([life.name, life.region, life.title, life.hook].join(""))] as const),
);

export function LivesRoom() {
  const [search, setSearch] = useState("");
  const [open, setOpen] = useState<LifePortrait>();
  const wanted = plain(search);
  const found = LIVES.filter((life) => WORDS.get(life)!.includes(wanted));
  return (
    <Room title="Dusken in History">
      <div className="lives">
        <p className="soft">
          Thirty lives across three eras: before the Atlantic slave trade, bondage and resistance, and from
          Reconstruction on.
        </p>
        <SearchField
          value={search}
          onSearch={setSearch}
          placeholder="Search by name, region, deed"
          label="Search the lives"
        />
        <div className="lives-cards">
          {found.map((life) => (
            <button key={life.name} type="button" className="card" onClick={() => setOpen(life)}>
              <span className="lives-face" aria-hidden="true">
                {[...life.name][0]}
              </span>
              <b>{life.name}</b>
              <small>{life.era}</small>
              <small className="lives-region">{life.region}</small>
            </button>
          ))}
        </div>
        {!found.length && <Empty icon="search" title="No life by that name" />}
      </div>
      {open && (
        <SidePanel key={open.name} title={open.name} onClose={() => setOpen(undefined)}>
          <Life {...open} />
        </SidePanel>
      )}
    </Room>
  );
}

const Life = ({ era, region, title, hook, summary, impact, heritage, sources }: LifePortrait) => (
  <div className="life">
    <p className="label">
      {era} · {region}
    </p>
    <h3>{title}</h3>
    <p className="life-hook">{hook}</p>
    {summary.map((text) => (
      <p key={text}>{text}</p>
    ))}
    <Chips label="Impact" of={impact} />
    <Chips label="Heritage" of={heritage} />
    {sources.length > 0 && (
      <Section label="Sources">
        <Rows>
          {sources.map(({ label, url }) => (
            <Row
              key={url}
              title={label.replace(/ ↗$/, "") || "Source"}
              right={<Icon name="external" size={18} />}
              onClick={() => openLink(url)}
            />
          ))}
        </Rows>
      </Section>
    )}
  </div>
);

const Chips = ({ label, of }: { label: string; of: readonly string[] }) =>
  of.length > 0 && (
    <Section label={label}>
      <ul className="life-chips" data-of={label}>
        {of.map((text) => (
          <li key={text}>{text}</li>
        ))}
      </ul>
    </Section>
  );
