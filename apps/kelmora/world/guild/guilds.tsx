import { go } from "../../frame/places.ts";
import { GUILDS } from "../places.ts";

export const Guilds = () => (
  <>
    <p className="soft">Four guilds arc across the planet — each binds four continents by craft.</p>
    <div className="land-cards">
      {GUILDS.map(({ id, name, domain, color, memberCount, desc }) => (
        <button
          key={id}
          type="button"
          className="land-card card"
          style={{ "--own": color }}
          onClick={() => go("guild", { id })}
        >
          <span className="label">
            {domain}
            <span>{memberCount} members</span>
          </span>
          <b>{name}</b>
          <span className="soft">{desc}</span>
        </button>
      ))}
    </div>
  </>
);
