import { type RefObject, useEffect, useRef } from "react";

/**
 * Whatever turns by itself: only while somebody sees it, nobody points at it or has the focus in it, and never for who
 * wants no motion. After a touch a full turn passes again.
 */
export function useTurning(box: RefObject<HTMLElement | null>, everyMs: number, turn: () => void, firstMs = everyMs) {
  const latest = useRef(turn);
  latest.current = turn;
  useEffect(() => {
    const element = box.current;
    if (!element || matchMedia("(prefers-reduced-motion: reduce)").matches) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isSeen = false;
    // What a finger has touched stays hovered and focused long after it has gone.
    const isHeld = () =>
      element.matches(":has(:focus-visible)") || (matchMedia("(hover: hover)").matches && element.matches(":hover"));
    const wait = (ms = everyMs) => {
      clearTimeout(timer);
      if (!isSeen || isHeld()) return;
      timer = setTimeout(() => {
        latest.current();
        wait();
      }, ms);
    };
    // A hidden frame is no hidden page.
    const watch = new IntersectionObserver(([entry]) => {
      isSeen = entry!.isIntersecting;
      wait(firstMs);
    });
    watch.observe(element);
    const again = () => setTimeout(wait);
    const kinds = ["pointerenter", "pointerleave", "pointerup", "focusin", "focusout"] as const;
    for (const kind of kinds) element.addEventListener(kind, again);
    return () => {
      clearTimeout(timer);
      watch.disconnect();
      for (const kind of kinds) element.removeEventListener(kind, again);
    };
  }, [box, everyMs, firstMs]);
}
