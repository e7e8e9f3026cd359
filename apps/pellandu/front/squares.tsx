import { useRef, useState } from "react";
import { useTurning } from "../frame/turning.ts";
import { living } from "../site/living.tsx";

/** One thing of a few, which take turns. Addresses are in the site's folder; the page is in its root. */
export interface Plate {
  readonly kicker: string;
  readonly title: string;
  readonly text: string;
  readonly href: string;
  readonly action: string;
  readonly numeral?: string;
  readonly image?: string;
}

const TURN_MS = 5000;

interface Told {
  name: string;
  plates: readonly Plate[];
  /** Squares beside each other turn one after the other. */
  after: number;
}

export const Square = living("front/squares.tsx", ({ name, plates, after }: Told) => {
  const box = useRef<HTMLDivElement>(null);
  const [at, setAt] = useState(0);
  const turn = (by: number) => setAt((now) => (now + by + plates.length) % plates.length);
  useTurning(box, TURN_MS, () => turn(1), TURN_MS + after);
  return (
    <div className="square" ref={box}>
      {plates.map(({ kicker, title, text, href, action, numeral, image }, index) => (
        <a key={title} href={href} className={index === at ? "shown" : undefined}>
          {image && <img src={image} alt="" width="480" height="600" loading="lazy" />}
          {numeral && <span className="numeral">{numeral}</span>}
          <small>{kicker}</small>
          <b>{title}</b>
          <span>{text}</span>
          <em>{action}</em>
        </a>
      ))}
      <p className="leaf">
        <button type="button" className="icon-btn" aria-label={`${name}: previous`} onClick={() => turn(-1)}>
          ‹
        </button>
        <span className="figures">
          {at + 1} / {plates.length}
        </span>
        <button type="button" className="icon-btn" aria-label={`${name}: next`} onClick={() => turn(1)}>
          ›
        </button>
      </p>
    </div>
  );
});
