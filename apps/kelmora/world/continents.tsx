import { REGIONS } from "#content/world/regions.ts";
import { go } from "../frame/places.ts";
import { Chip } from "../parts/chip.tsx";

/** All ten, also for those who can't turn a planet. */
export const Continents = () => (
  <div className="land-cards">
    {REGIONS.map(({ id, name, sub, color, poeticLine, specialties }) => (
      <button
        key={id}
        type="button"
        className="land-card card"
        style={{ "--own": color }}
        onClick={() => go("region", { id })}
      >
        <span className="label">{sub}</span>
        <b>{name}</b>
        <em className="soft">“{poeticLine}”</em>
        <span className="chips">
          {specialties.slice(0, 3).map((each) => (
            <Chip key={each}>{each}</Chip>
          ))}
        </span>
      </button>
    ))}
  </div>
);
