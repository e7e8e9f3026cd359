import { whenIdle } from "#common/when-idle.ts";
import type { GlobeLens } from "./globe-lens.ts";
import { applyLens, hasEarth, pause, whenDrawn, whenUncovered, zoomOut } from "./steer-globe.ts";

/** The flight outwards is over by then. */
const FLIGHT_MS = 550;
/** What stands in its place goes then, even where no Earth has come. */
const LONGEST_MS = 12_000;

/** The bare Earth, on the ground of the page around it. */
const heroStyle = (ground: string) => `
  html, body, .globe-root { background: ${ground} !important; overflow: hidden !important; }
  .globe-header, .globe-mode, .globe-search, .globe-filters, .globe-controls, .globe-cover, .globe-shade,
  .globe-root > p { display: none !important; }`;

export function injectHeroStyle(frame: HTMLIFrameElement): void {
  const page = frame.contentDocument;
  if (!page || page.getElementById("kel-hero")) return;
  const style = page.createElement("style");
  style.id = "kel-hero";
  style.textContent = heroStyle(getComputedStyle(document.body).backgroundColor);
  page.head.append(style);
}

/**
 * The history globe as a living picture. Its page comes after the first picture of the page around it, whose thread it
 * shares, and goes when it is closed.
 */
export function openLiveGlobe(place: HTMLElement, lens: GlobeLens, onReady: (hasEarth: boolean) => void) {
  const ending = new AbortController();
  let choosing = new AbortController();
  const frame = document.createElement("iframe");
  frame.src = "./globe/index.html";
  frame.title = "Colonial and Black History globe";
  frame.tabIndex = -1;
  // No touch, no focus, and unseen by screen readers; its buttons still answer.
  frame.inert = true;
  frame.ariaHidden = "true";

  /** The one chosen last counts: an older one that still waits for its button is called off. */
  const choose = (next: GlobeLens) => {
    lens = next;
    choosing.abort();
    choosing = new AbortController();
    if (frame.isConnected) void applyLens(frame, lens, choosing.signal);
  };
  frame.onload = async () => {
    const { signal } = ending;
    injectHeroStyle(frame);
    choose(lens);
    const bare = async () => {
      await whenDrawn(frame, signal);
      if (!hasEarth(frame)) return;
      await zoomOut(frame, signal);
      await pause(FLIGHT_MS, signal);
      await whenUncovered(frame, signal);
    };
    await Promise.race([bare(), pause(LONGEST_MS, signal)]);
    onReady(hasEarth(frame));
  };
  const callOff = whenIdle(() => place.append(frame));

  return {
    choose,
    close() {
      callOff();
      choosing.abort();
      ending.abort();
      frame.remove();
    },
  };
}
