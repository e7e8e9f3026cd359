import { useEffect, useRef, useState } from "react";
import { whenIdle } from "#common/when-idle.ts";
import type { BookEntry } from "#content/book/book.ts";
import { Icon } from "#kit/icons/icon.tsx";
import { isStill } from "../still.ts";
import type { PlateViewer } from "./viewer.ts";
import "./frame.css";

/** An entry's thing in 3D, with what is known of it. It is made ready while the person still reads above it. */
export function PlateFrame({ plate }: { plate: BookEntry["plate"] }) {
  const place = useRef<HTMLDivElement>(null);
  const viewer = useRef<PlateViewer>(undefined);
  const [state, setState] = useState<"loading" | "ready" | "fallback">("loading");
  const [spins, setSpins] = useState(() => !isStill());
  useEffect(() => {
    const stop = new AbortController();
    const { signal } = stop;
    const callOff = whenIdle(async () => {
      try {
        const { openPlate } = await import("./viewer.ts");
        signal.throwIfAborted();
        viewer.current = await openPlate(place.current!, plate, { signal, onSpin: setSpins });
        setState("ready");
      } catch {
        if (!signal.aborted) setState("fallback");
      }
    });
    return () => {
      callOff();
      stop.abort();
    };
  }, [plate]);
  return (
    <figure className="plate" data-state={state}>
      <div className="plate-stage" ref={place}>
        {state !== "ready" && (
          <p role="status">{state === "loading" ? "preparing specimen…" : "specimen unavailable — see figure"}</p>
        )}
      </div>
      <figcaption>
        <span>◈ {plate.caption}</span>
        {state !== "fallback" && (
          <span className="plate-tools">
            <button
              type="button"
              className="btn quiet"
              aria-pressed={spins}
              onClick={() => {
                if (viewer.current) viewer.current.spins = !spins;
              }}
            >
              <Icon name="repeat" size={18} /> Spin
            </button>
            <button type="button" className="btn quiet" onClick={() => viewer.current?.reset()}>
              <Icon name="undo" size={18} /> Reset view
            </button>
          </span>
        )}
      </figcaption>
    </figure>
  );
}
