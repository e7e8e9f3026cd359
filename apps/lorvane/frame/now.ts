import { useSyncExternalStore } from "react";

const MINUTE_MS = 60_000;

function follow(tell: () => void): () => void {
  const timer = setInterval(tell, MINUTE_MS / 4);
  // A phone that was put away for the night shows the new day at once.
  document.addEventListener("visibilitychange", tell);
  return () => {
    clearInterval(timer);
    document.removeEventListener("visibilitychange", tell);
  };
}

/** The beginning of the present minute: what is drawn with it is drawn anew when the next one begins. */
export const useNow = (): number => useSyncExternalStore(follow, () => Math.floor(Date.now() / MINUTE_MS) * MINUTE_MS);
