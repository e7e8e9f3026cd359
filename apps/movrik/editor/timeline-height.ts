import { useEffect, useRef, useState } from "react";
import { usePress } from "#kit/touch/press.ts";
import { useEditor } from "../work/work.ts";

const DESK_HEIGHT = 300;
const LEAST = { desk: 180, phone: 88 };
/** Title row, transport and tools of a phone. */
const ROWS = 48 + 44 + 56;
const LANES = 32 + 2 * 56 + 2 * 44 + 4;

/** How high the time line is: as high as its lanes where the picture leaves room, until somebody drags its upper edge. */
export function useTimelineHeight(isFolded: boolean) {
  const shape = useEditor(({ film }) => (film ? film.h / film.w : 1));
  const [own, setOwn] = useState<number | null>(null);
  const [room, setRoom] = useState(innerHeight);
  useEffect(() => {
    const resized = () => setRoom(innerHeight);
    addEventListener("resize", resized);
    return () => removeEventListener("resize", resized);
  }, []);
  const picture = Math.min(innerWidth * shape, room * 0.45);
  const usual = isFolded ? Math.min(LANES, room - ROWS - picture) : DESK_HEIGHT;
  const least = isFolded ? LEAST.phone : LEAST.desk;
  const held = (height: number) => Math.max(least, Math.min(room - (isFolded ? ROWS + 60 : 260), height));
  const from = useRef(0);
  const edge = usePress({
    begin: () => {
      from.current = own ?? usual;
    },
    drag: ({ y, fromY }) => setOwn(held(from.current + fromY - y)),
    drop: () => {},
  });
  return { now: held(own ?? usual), edge };
}
