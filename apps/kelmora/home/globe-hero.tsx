import { useEffect, useRef, useState } from "react";
import { Icon } from "#kit/icons/icon.tsx";
import { Segments } from "#kit/parts/segments.tsx";
import { go } from "../frame/places.ts";
import { type GlobeLens, LENSES, storedLens, storeLens } from "./globe-lens.ts";
import { openLiveGlobe } from "./live-globe.ts";
import "./globe-hero.css";

const OPTIONS = (["colonial", "black"] as const).map((value) => ({ value, label: LENSES[value].title }));

/** The living Earth under one of its two lenses, and the ways into it. */
export function GlobeHero() {
  const [lens, setLens] = useState(storedLens);
  const [state, setState] = useState<"waits" | "turns" | "none">("waits");
  const place = useRef<HTMLDivElement>(null);
  const globe = useRef<ReturnType<typeof openLiveGlobe>>(undefined);
  // On a full phone what was chosen is nowhere else.
  const chosen = useRef(lens);
  chosen.current = lens;
  // As long as Home is on the screen: phones have few contexts for 3D, and the globe itself wants one.
  useEffect(() => {
    setState("waits");
    globe.current = openLiveGlobe(place.current!, chosen.current, (hasEarth) => setState(hasEarth ? "turns" : "none"));
    return () => globe.current?.close();
  }, []);

  const choose = (next: GlobeLens) => {
    setLens(next);
    storeLens(next);
    globe.current?.choose(next);
  };
  const enter = () => go("app", { app: "globe", lens });
  const { title, line } = LENSES[lens];
  return (
    <section className="globe-hero" data-lens={lens} aria-label="The History Globe">
      <div className="hero-stage">
        <div ref={place} className="hero-globe" data-late data-ready={state === "turns" || undefined} />
        {state === "waits" && (
          <p className="hero-turning" role="status">
            <Icon name="globe" size={30} /> Turning the world…
          </p>
        )}
        {state === "none" && <img src="../../assets/brand/kelmora.png" alt="" width={200} height={200} />}
        <p className="hero-sign">
          <span className="label">Kelmora · The History Globe</span>
          <span className="hero-pill">Explore</span>
        </p>
        <button type="button" aria-label={`Open the ${title} globe`} onClick={enter} />
      </div>
      <div className="hero-panel">
        <Segments label="Choose a lens" options={OPTIONS} value={lens} onChange={choose} />
        <h2 className="title">
          A living world. <em>Rooted in us.</em>
        </h2>
        <p className="soft">{line}</p>
        <button type="button" className="btn primary" onClick={enter}>
          Enter the {title} globe
        </button>
      </div>
    </section>
  );
}
