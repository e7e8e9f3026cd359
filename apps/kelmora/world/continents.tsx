import { REGIONS } from "#content/world/regions.ts";
import { go } from "../frame/places.ts";
import { Chip } from "../parts/chip.tsx";
import { LandCard } from "./land-card.tsx";

/** All ten, also for those who can't turn a planet. */
export const Continents = () => (
  <div className="land-cards">
    {REGIONS.map(({ id, name, sub, color, poeticLine, specialties }) => (
      <LandCard key={id} color={color} label={sub} name={name} onClick={() => go("region", { id })}>
        <em className="soft">“{poeticLine}”</em>
        <span className="chips">
          {specialties.slice(0, 3).map((each) => (
            <Chip key={each}>{each}</Chip>
          ))}
        </span>
      </LandCard>
    ))}
  </div>
);
