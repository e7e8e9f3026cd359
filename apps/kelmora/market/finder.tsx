import { useState } from "react";
import { Choice, Field } from "#kit/form/fields.tsx";
import { openLink } from "#kit/host/native.ts";
import { Icon } from "#kit/icons/icon.tsx";
import { Row, Rows, Section } from "../parts/row.tsx";
import { addressFor, FINDER_COUNTRIES, FINDER_SOURCES, type FinderSource, searchAddress } from "./finder-sources.ts";

/** Directories of others, for one country and town. */
export function Finder() {
  const [country, setCountry] = useState("US");
  const [town, setTown] = useState("");
  const [trade, setTrade] = useState("");
  const land = FINDER_COUNTRIES.find(({ value }) => value === country)!.label;
  const near = FINDER_SOURCES.regional.filter((source) => source.country === country);
  const rows = (sources: readonly FinderSource[]) => (
    <Rows>
      {sources.map((source) => (
        <Row
          key={source.name}
          icon={source.address ? "link" : "search"}
          title={source.words ? `Businesses on the web in ${land}` : source.name}
          sub={source.address ? `${source.coverage} · opens its page` : `${source.coverage} · searches the web for it`}
          right={<Icon name="external" size={18} />}
          onClick={() => openLink(addressFor(source, trade, town, land))}
        />
      ))}
    </Rows>
  );
  return (
    <div className="finder">
      <p className="soft">
        Directories of Black-owned businesses, in your country and around the world. They belong to others, and we don’t
        check their entries.
      </p>
      <Field
        label="What you are looking for"
        size="full"
        placeholder="Bakery, barber, books…"
        value={trade}
        onChange={({ target }) => setTrade(target.value)}
      />
      <div className="finder-where">
        <Choice
          label="Country"
          options={FINDER_COUNTRIES}
          value={country}
          onChange={({ target }) => setCountry(target.value)}
        />
        <Field
          label={country === "US" ? "City or state" : "City"}
          value={town}
          onChange={({ target }) => setTown(target.value)}
        />
      </div>
      {near.length > 0 && <Section label={land}>{rows(near)}</Section>}
      <Section label="Everywhere">{rows(FINDER_SOURCES.global)}</Section>
      <Section label="Hashtags">
        <div className="picks">
          {FINDER_SOURCES.hashtags.map((tag) => (
            <button key={tag} type="button" onClick={() => openLink(searchAddress(tag, trade, town))}>
              {tag}
            </button>
          ))}
        </div>
      </Section>
    </div>
  );
}
