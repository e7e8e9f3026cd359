import { useLayoutEffect, useRef } from "react";
import type { Figure } from "#content/book/figures.ts";
import type { Build } from "./kit/build.ts";
import { FIGURES } from "./registry.ts";
import "./frame.css";
import "./signs/signs.css";

/** An entry's figure. It draws itself; only its caption is the page's. */
export function FigureFrame({ figure }: { figure: Figure }) {
  const stage = useRef<HTMLDivElement>(null);
  const controls = useRef<HTMLDivElement>(null);
  // Before the page goes to where it was left: without its figure it would be too short.
  useLayoutEffect(() => {
    const places = [stage.current!, controls.current!] as const;
    const build = FIGURES[figure.id] as Build<unknown>;
    const stop = build(...places, figure.cfg);
    return () => {
      stop();
      for (const place of places) place.replaceChildren();
    };
  }, [figure]);
  return (
    <figure className="book-figure">
      <div className="figStage" ref={stage} />
      <div className="figControls" ref={controls} />
      <figcaption>● {figure.caption}</figcaption>
    </figure>
  );
}
