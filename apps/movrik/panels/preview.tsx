import { useEffect, useRef } from "react";

const SIZE = { width: 240, height: 135 };

/** A small picture of what a button does. */
export function Preview({ draw }: { draw: (pen: CanvasRenderingContext2D, again: () => void) => void }) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const latest = useRef(draw);
  latest.current = draw;
  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever draws something else says so by another function
  useEffect(() => {
    let isHere = true;
    const paint = () => {
      const pen = isHere && canvas.current?.getContext("2d");
      if (!pen) return;
      pen.reset();
      latest.current(pen, paint);
    };
    paint();
    return () => {
      isHere = false;
    };
  }, [draw]);
  return <canvas ref={canvas} {...SIZE} />;
}
