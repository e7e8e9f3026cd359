import { useEffect, useRef, useState } from "react";
import type { LocationRow } from "#content/history/locations.ts";
import { MODE_LABEL, MODE_PIN, POWER_META, REGIONS, type ReadingMode } from "#content/history/readings.ts";
import { living } from "../site/living.tsx";
import type { SmallEarth } from "./small-earth.ts";

/** Its texts come with the globe. */
type Place = Omit<LocationRow, "summary" | "contribution" | "fact" | "ancestral" | "colonial" | "current">;

const MODES = Object.keys(MODE_LABEL) as ReadingMode[];
const colorOf = (mode: ReadingMode, { power }: Place) => MODE_PIN[mode] ?? POWER_META[power].color;

const TOLD: Readonly<Record<ReadingMode, string>> = {
  history: "A brief history",
  ancestral: "Before the flag",
  colonized: "Under colonial rule",
  current: "Then → Now",
};

/** A place in one reading. Its own page holds the texts, and is a tap away. */
function Card({
  place,
  mode,
  read,
}: {
  place: Place;
  mode: ReadingMode;
  read: Readonly<Record<string, string>> | undefined;
}) {
  const { name, region, power, colonized, independence, abolition, slug } = place;
  return (
    <div className="place">
      <h2>{name}</h2>
      <p className="soft">{region}</p>
      {mode === "history" && (
        <dl>
          <dt>Colonized</dt>
          <dd>{colonized}</dd>
          <dt>Independence</dt>
          <dd>{independence}</dd>
          {abolition !== "—" && (
            <>
              <dt>Abolition</dt>
              <dd>{abolition}</dd>
            </>
          )}
        </dl>
      )}
      {mode === "colonized" && (
        <p>
          Colonizing Power{" "}
          <span className="power" style={{ borderColor: POWER_META[power].color }}>
            {POWER_META[power].label}
          </span>
        </p>
      )}
      <p>
        <b>{TOLD[mode]}</b>
        <br />
        {read?.[mode]}
      </p>
      {mode === "ancestral" && (
        <p className="soft">
          Modern borders are recent — this territory held many peoples, states, and homelands first.
        </p>
      )}
      <a href={`${slug}.html`}>Open the profile →</a>
    </div>
  );
}

export const SmallGlobe = living("locations/small-globe.tsx", ({ places }: { places: readonly Place[] }) => {
  const stage = useRef<HTMLDivElement>(null);
  // A phone takes the Earth away in the background: the next one gets all that was chosen.
  const [earth, setEarth] = useState<SmallEarth | null>();
  const [mode, setMode] = useState<ReadingMode>("history");
  const [picked, setPicked] = useState<readonly number[]>([]);
  const [isPaused, setPaused] = useState(false);
  const isFlat = earth === null;
  const [texts, setTexts] = useState<Readonly<Record<string, Readonly<Record<ReadingMode, string>>>>>({});
  const chosen = picked.length === 1 ? places[picked[0]!] : undefined;

  useEffect(() => {
    const host = stage.current!;
    let stop = () => {};
    const open = async () => {
      const [{ SmallEarth }, { keepOpen }, { READINGS }] = await Promise.all([
        import("./small-earth.ts"),
        import("#common/stage/keep-open.ts"),
        import("./texts.ts"),
      ]);
      setTexts(READINGS);
      if (!host.isConnected) return;
      stop = keepOpen(host, (lost) => {
        const opened = SmallEarth.open(host, places, setPicked, lost);
        setEarth(opened);
        return () => opened?.close();
      });
    };
    // Whoever only reads the list needs no Earth.
    const near = new IntersectionObserver(
      ([entry]) => {
        if (!entry!.isIntersecting) return;
        near.disconnect();
        void open();
      },
      { rootMargin: "200px" },
    );
    near.observe(host);
    return () => {
      near.disconnect();
      stop();
    };
  }, [places]);
  useEffect(() => earth?.paint(places.map((place) => colorOf(mode, place))), [earth, places, mode]);
  useEffect(() => earth?.choose(picked.length === 1 ? picked[0]! : -1), [earth, picked]);
  useEffect(() => {
    if (earth) earth.paused = isPaused;
  }, [earth, isPaused]);

  const jump = (name: string) => setPicked(name ? [places.findIndex((place) => place.name === name)] : []);
  return (
    <section className="small-globe" aria-label="The 51 on the globe">
      <div
        className="stage"
        ref={stage}
        hidden={isFlat}
        role="application"
        aria-label="The Earth, with a pin for each place"
        // biome-ignore lint/a11y/noNoninteractiveTabindex: the arrow keys turn it
        tabIndex={0}
      />
      <div className="beside">
        <fieldset>
          <legend className="visually-hidden">What the pins tell</legend>
          {MODES.map((key) => (
            <button key={key} type="button" aria-pressed={key === mode} onClick={() => setMode(key)}>
              {MODE_LABEL[key]}
            </button>
          ))}
        </fieldset>
        <select
          className="input"
          aria-label="Jump to a location"
          value={chosen?.name ?? ""}
          onChange={({ target }) => jump(target.value)}
        >
          <option value="">Jump to a location…</option>
          {REGIONS.map((region) => (
            <optgroup key={region} label={region}>
              {places
                .filter((place) => place.region === region)
                .map(({ name }) => (
                  <option key={name}>{name}</option>
                ))}
            </optgroup>
          ))}
        </select>
        <div className="picked" aria-live="polite">
          {chosen && <Card place={chosen} mode={mode} read={texts[chosen.slug]} />}
          {picked.length > 1 && (
            <>
              <p className="soft">Several places lie here:</p>
              {picked.map((at) => (
                <button key={at} type="button" onClick={() => setPicked([at])}>
                  {places[at]!.name}
                </button>
              ))}
            </>
          )}
          {!picked.length && (
            <p className="soft">
              {isFlat
                ? "This device shows no globe. Choose a place from the list."
                : "Tap a pin on the globe — every marker is one of the 51 locations of the record."}
            </p>
          )}
        </div>
        <p className="state">
          {places.length} locations · {MODE_LABEL[mode].toLowerCase()} ·{" "}
          {new Set(places.map(({ region }) => region)).size} regions
          {!isFlat && (
            <button type="button" onClick={() => setPaused(!isPaused)}>
              {isPaused ? "Resume rotation" : "Pause rotation"}
            </button>
          )}
        </p>
      </div>
    </section>
  );
});
