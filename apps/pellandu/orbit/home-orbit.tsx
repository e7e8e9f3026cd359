import { useEffect, useRef, useState } from "react";
import { useMember } from "#common/members/use-member.ts";
import { hrefOf, stands } from "../site/addresses.ts";
import { Door } from "../site/door.tsx";
import { living } from "../site/living.tsx";
import { centerOf } from "./center.ts";
import { OrbitDiagram } from "./diagram.ts";
import { WORLDS } from "./worlds.ts";

/** What leads nowhere yet isn't announced. */
const STANDING = WORLDS.filter(({ door: [to] }) => stands(to));

/** The house around its reader: each world shows what goes on there. */
export const HomeOrbit = living("orbit/home-orbit.tsx", () => {
  const canvas = useRef<HTMLCanvasElement>(null);
  const diagram = useRef<OrbitDiagram>(undefined);
  const member = useMember();
  const [chosen, choose] = useState("you");
  useEffect(() => {
    diagram.current = new OrbitDiagram(canvas.current!, STANDING, choose);
    return () => diagram.current!.close();
  }, []);
  const initial = member?.name[0]?.toUpperCase() ?? "✦";
  useEffect(() => diagram.current!.show(chosen, initial), [chosen, initial]);

  const center = centerOf(member);
  const { name, color, door, wire } = STANDING.find(({ id }) => id === chosen) ?? center;
  const [home, label] = door;
  return (
    <section className="home-orbit" aria-label="The house around you">
      <div className="sky">
        <canvas ref={canvas} aria-hidden="true" tabIndex={-1} />
      </div>
      <div className="worlds">
        {[center, ...STANDING].map(({ id, name, color }) => (
          <button key={id} type="button" aria-pressed={id === chosen} onClick={() => choose(id)}>
            <i style={{ background: color }} /> {id === "you" ? "You" : name}
          </button>
        ))}
      </div>
      <div className="wire-panel" aria-live="polite">
        <h2>
          <i style={{ background: color }} /> {name}
        </h2>
        <ul>
          {wire
            .filter(([, , to = home]) => stands(to))
            .map(([kicker, text, to = home, at]) => (
              <li key={text}>
                <a href={hrefOf(to, at)}>
                  <small>{kicker}</small>
                  {text}
                </a>
              </li>
            ))}
        </ul>
        <Door to={home} className="btn primary">
          {label}
        </Door>
      </div>
    </section>
  );
});
