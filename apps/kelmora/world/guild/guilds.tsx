import { go } from "../../frame/places.ts";
import { LandCard } from "../land-card.tsx";
import { GUILDS } from "../places.ts";

export const Guilds = () => (
  <>
    <p className="soft">Four guilds arc across the planet — each binds four continents by craft.</p>
    <div className="land-cards">
      {GUILDS.map(({ id, name, domain, color, memberCount, desc }) => (
        <LandCard
          key={id}
          color={color}
          label={
            <>
              {domain}
              <span>{memberCount} members</span>
            </>
          }
          name={name}
          onClick={() => go("guild", { id })}
        >
          <span className="soft">{desc}</span>
        </LandCard>
      ))}
    </div>
  </>
);
