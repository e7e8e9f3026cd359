import type { Box } from "./names.ts";

type Spot = readonly [x: number, y: number];

/** A fingertip. */
const FINGER = 44;
const SMALLEST = 24;

interface Pressable {
  /** Where the things lie now, in pixels of the drawing. */
  place(spots: readonly Spot[]): void;
  choose(at: number | undefined): void;
}

const buttonsOn = (stage: HTMLElement, names: readonly string[], className: string) => {
  const buttons = names.map((name) => {
    const button = document.createElement("button");
    button.type = "button";
    button.className = className;
    button.setAttribute("aria-label", name);
    button.setAttribute("aria-pressed", "false");
    return button;
  });
  stage.append(...buttons);
  return buttons;
};

/**
 * Gives things in a drawing what buttons have: a place for fingers, keys, and a name for those who don't see. Over each
 * lies a real one, unseen and as large as a fingertip where its neighbors leave room. Of several under the finger the
 * nearest is meant; beside all of them, further than `reach`, `press` is told nothing.
 */
export function pressable(
  stage: HTMLElement,
  names: readonly string[],
  press: (at: number | undefined) => void,
  reach = FINGER / 2 + 4,
): Pressable & { stop(): void } {
  let spots: readonly Spot[] = [];
  const buttons = buttonsOn(stage, names, "figSpot");
  const click = (event: MouseEvent) => {
    const own = buttons.indexOf(event.target as HTMLButtonElement);
    // A key, or the reader of a screen.
    if (event.detail === 0 && own >= 0) return press(own);
    const { left, top } = stage.getBoundingClientRect();
    const away = spots.map(([x, y]) => Math.hypot(x - event.clientX + left, y - event.clientY + top));
    const nearest = away.indexOf(Math.min(...away));
    press(away[nearest]! <= reach ? nearest : undefined);
  };
  stage.addEventListener("click", click);
  return {
    place(now) {
      spots = now;
      for (const [at, [x, y]] of now.entries()) {
        const others = now.filter((_, other) => other !== at).map((other) => Math.hypot(other[0] - x, other[1] - y));
        const size = Math.min(FINGER, Math.max(SMALLEST, Math.min(...others)));
        buttons[at]!.style.cssText = `left:${x - size / 2}px;top:${y - size / 2}px;width:${size}px;height:${size}px`;
      }
    },
    choose(chosen) {
      for (const [at, button] of buttons.entries()) button.setAttribute("aria-pressed", String(at === chosen));
    },
    stop() {
      stage.removeEventListener("click", click);
    },
  };
}

interface Areas {
  place(areas: readonly Box[]): void;
  /** Which of them are chosen, open or done. */
  choose(isChosen: (at: number) => boolean): void;
}

/**
 * The same for things that fill a part of the drawing: a field, a layer, a card. `press` also hears how far down in it a
 * finger was, from 0 to 1; a key is at its foot.
 */
export function areas(stage: HTMLElement, names: readonly string[], press: (at: number, depth: number) => void): Areas {
  const buttons = buttonsOn(stage, names, "figSpot figArea");
  for (const [at, button] of buttons.entries())
    button.addEventListener("click", ({ detail, offsetY }) => press(at, detail ? offsetY / button.offsetHeight : 1));
  return {
    place(now) {
      for (const [at, { x, y, width, height }] of now.entries())
        buttons[at]!.style.cssText = `left:${x}px;top:${y}px;width:${width}px;height:${height}px`;
    },
    choose(isChosen) {
      for (const [at, button] of buttons.entries()) button.setAttribute("aria-pressed", String(isChosen(at)));
    },
  };
}
