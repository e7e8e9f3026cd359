import { useEffect, useRef, useState } from "react";
import { keepOpen } from "#common/stage/keep-open.ts";
import { menu } from "#kit/notices/menu.tsx";
import { regionOf } from "../places.ts";
import { openPlanet, type Turned } from "./scene.ts";

interface Props {
  onPick: (id: string) => void;
}

/** The planet over the stream. Where a device can't draw it, its place folds away. */
export default function Planet({ onPick }: Props) {
  const place = useRef<HTMLDivElement>(null);
  const turned = useRef<Turned>({ yaw: 0.6, tilt: 0.25 });
  const pick = useRef(onPick);
  pick.current = onPick;
  const [isMissing, setMissing] = useState(false);
  useEffect(() => {
    const host = place.current;
    if (!host) return;
    return keepOpen(host, (onLost) => {
      const close = openPlanet(host, turned.current, {
        onLost,
        onPick(ids, x, y) {
          if (ids.length === 1) pick.current(ids[0]!);
          else
            menu(
              { x, y },
              ids.map((id) => ({ label: regionOf(id)!.name, action: () => pick.current(id) })),
            );
        },
      });
      if (!close) setMissing(true);
      return close;
    });
  }, []);
  if (isMissing) return null;
  return (
    <div
      ref={place}
      className="planet-wrap"
      role="application"
      // biome-ignore lint/a11y/noNoninteractiveTabindex: arrow keys turn it
      tabIndex={0}
      aria-label="The Kelmora planet — drag to turn, tap a continent"
    />
  );
}
