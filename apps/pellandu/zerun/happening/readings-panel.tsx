import { useState } from "react";
import { Icon } from "#kit/icons/icon.tsx";
import { ago } from "#kit/notices/ago.ts";
import { refuse } from "#kit/notices/refuse.ts";
import { toast } from "#kit/notices/toast.ts";
import { call } from "../door/call.ts";
import { useIsLive } from "../kept/kept.ts";
import { loadNow, useWorld } from "../known/known.ts";
import { FLAGS, readingLine } from "./weather.ts";

const MOST = 8;

/** The weather and air of large cities: how many are under stress, and where it is worst. */
export function ReadingsPanel({ onOpen }: { onOpen: (id: string) => void }) {
  const cities = useWorld(({ cities }) => cities);
  const isLive = useIsLive();
  const [isBusy, setBusy] = useState(false);
  const update = async () => {
    setBusy(true);
    try {
      const { cities: count, errors } = await call("current.refresh");
      // One of the two may have failed.
      toast(errors?.[0] ?? `Weather and air for ${count} cities.`, 3800);
    } catch (error) {
      refuse(error, 6500);
    } finally {
      setBusy(false);
      // Also what could not be read is told there.
      void loadNow();
    }
  };
  const stressed = (cities?.cities ?? [])
    .filter(({ flags }) => flags.length > 0)
    .sort((a, b) => b.flags.length - a.flags.length || (b.aqi ?? 0) - (a.aqi ?? 0));
  return (
    <div className="happening-panel">
      <header>
        <button type="button" className="btn" disabled={!isLive || isBusy} onClick={update}>
          <Icon name="rotate" size={16} />
          {isBusy ? "Fetching…" : "Update weather & air"}
        </button>
        <small>
          {cities?.at ? ago(Date.parse(cities.at)) : "not read yet"}
          {!isLive && " · Go Live first"}
        </small>
      </header>
      {cities?.flags && cities.at && (
        <ul className="happening-flags">
          {Object.entries(cities.flags).map(([flag, count]) => (
            <li key={flag}>
              {FLAGS[flag as keyof typeof FLAGS]} · {count}
            </li>
          ))}
        </ul>
      )}
      {stressed.length > 0 && <h3>Cities under weather or air stress</h3>}
      {stressed.slice(0, MOST).map((city) => (
        <button key={city.id} type="button" className="happening-row" onClick={() => onOpen(`wx:${city.id}`)}>
          <b>{city.n}</b>
          <small>{readingLine(city)}</small>
        </button>
      ))}
      {cities?.at && stressed.length === 0 && <p className="atlas-note">None of the cities read is under stress.</p>}
    </div>
  );
}
