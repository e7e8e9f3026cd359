import { useEffect, useRef } from "react";
import { onBack } from "./ways-back.ts";

export { onBack };

/** The same for a screen that React draws; nothing while there is no way back. */
export function useBack(goBack: (() => void) | undefined): void {
  const latest = useRef(goBack);
  latest.current = goBack;
  const there = Boolean(goBack);
  useEffect(() => (there ? onBack(() => latest.current?.()) : undefined), [there]);
}
