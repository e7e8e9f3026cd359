import { useState } from "react";
import { Icon } from "#kit/icons/icon.tsx";
import { refuse } from "#kit/notices/refuse.ts";
import { call } from "../door/call.ts";
import type { Aftermath as Study } from "../vocabulary/records.ts";
import { sgn } from "./numbers.ts";

const KIND_LABEL: Readonly<Record<string, string>> = {
  war: "Wars & battles",
  liberation: "Revolutions & independence",
  treaty: "Treaties",
  disaster: "Disasters",
  attack: "Attacks & massacres",
  culture: "Gatherings",
  science: "Expeditions",
  migration: "Migrations",
};
const MEASURES = [
  { measure: "gdp_pc", head: "GDP/person", say: (effect: number) => `${sgn(effect * 100, 1)} %` },
  { measure: "life", head: "Life exp.", say: (effect: number) => `${sgn(effect, 1)} y` },
  { measure: "democracy", head: "Democracy", say: (effect: number) => sgn(effect, 3) },
] as const;

/** It is reckoned once, and stays as long as the page. */
let held: Study | undefined;

/** What followed each kind of event in the figures of its country. */
export function Aftermath() {
  const [study, setStudy] = useState(held);
  const [isBusy, setBusy] = useState(false);
  const compute = async () => {
    setBusy(true);
    try {
      held = await call("earth.aftermath");
      setStudy(held);
    } catch (error) {
      refuse(error, 6500);
    } finally {
      setBusy(false);
    }
  };
  const rows = study?.rows.filter(({ effects }) => effects.some(({ effect }) => effect !== null)) ?? [];
  return (
    <section className="atlas-aftermath">
      <header>
        <h3>Aftermath · what history says follows</h3>
        <button type="button" className="btn" disabled={isBusy} onClick={compute}>
          <Icon name="sparkle" size={16} />
          {isBusy ? "Working…" : study ? "Recompute" : "Compute"}
        </button>
      </header>
      {!study && (
        <p className="atlas-note">
          For every event on History Earth: how GDP per person, life expectancy and democracy moved in the five years
          after, against the country’s own trend before and the world.
        </p>
      )}
      {study && rows.length === 0 && <p className="atlas-note">Too few events have figures around them.</p>}
      {rows.length > 0 && (
        <table>
          <thead>
            <tr>
              <th scope="col">After…</th>
              {MEASURES.map(({ head }) => (
                <th key={head} scope="col">
                  {head}
                </th>
              ))}
            </tr>
          </thead>
          <tbody>
            {rows.map(({ kind, effects }) => (
              <tr key={kind}>
                <th scope="row">{KIND_LABEL[kind] ?? kind}</th>
                {MEASURES.map(({ measure, say }) => {
                  const found = effects.find((each) => each.measure === measure);
                  if (!found || found.effect === null) return <td key={measure}>—</td>;
                  const { effect, lo, hi, n, unit, significant } = found;
                  return (
                    <td
                      key={measure}
                      className={significant ? (effect > 0 ? "up" : "down") : undefined}
                      title={`95 % ${sgn(lo, 3)} … ${sgn(hi, 3)} ${unit}`}
                    >
                      {say(effect)}
                      <small>{n} cases</small>
                    </td>
                  );
                })}
              </tr>
            ))}
          </tbody>
        </table>
      )}
      {study && <small className="atlas-note">{study.note} Colored when the 95 % interval excludes zero.</small>}
    </section>
  );
}
