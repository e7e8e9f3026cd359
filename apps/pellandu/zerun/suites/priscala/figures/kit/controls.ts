/** What stands under a drawing. */

const element = <Name extends keyof HTMLElementTagNameMap>(
  name: Name,
  className: string,
  ...inside: (Node | string)[]
) => {
  const made = document.createElement(name);
  made.className = className;
  made.append(...inside);
  return made;
};

/**
 * What says, under the drawing, what has happened. Whoever listens to the page hears it change, and hears of numbers that
 * run when they have come to rest. `others` are the longest texts that may follow: each has its room from the start, and
 * nothing below jumps.
 */
export function readout(text: string, others: readonly string[] = []): HTMLElement & { set(text: string): void } {
  const words = element("span", "", text);
  const line = element("p", "figReadout", words);
  for (const other of [text, ...others]) {
    const room = element("i", "");
    room.dataset.room = other;
    line.append(room);
  }
  line.setAttribute("role", "status");
  let resting = 0;
  return Object.assign(line, {
    set(text: string) {
      if (words.textContent === text) return;
      words.textContent = text;
      line.ariaBusy = "true";
      clearTimeout(resting);
      resting = window.setTimeout(() => {
        line.ariaBusy = "false";
      }, 500);
    },
  });
}

export function pushButton(label: string, onClick: (event: MouseEvent) => void): HTMLButtonElement {
  const button = element("button", "btn outline pbtn", label);
  button.type = "button";
  button.addEventListener("click", onClick);
  return button;
}

interface Range {
  min: number;
  max: number;
  value: number;
  step: number;
  /** The value as people read it: "40 mm". */
  format(value: number): string;
  onInput(value: number): void;
}

export function slider(
  label: string,
  { format, onInput, ...range }: Range,
): HTMLElement & { set(value: number): void } {
  const input = element("input", "");
  // Its type first: a text field would take any value, and the range then cut it.
  Object.assign(input, { type: "range", min: range.min, max: range.max, step: range.step, value: range.value });
  const shown = element("output", "", format(range.value));
  input.addEventListener("input", () => {
    shown.textContent = format(input.valueAsNumber);
    onInput(input.valueAsNumber);
  });
  return Object.assign(element("label", "ctl", element("span", "", label), input, shown), {
    /** Follows what was changed elsewhere. */
    set(value: number) {
      input.valueAsNumber = value;
      shown.textContent = format(value);
    },
  });
}

/** As a sentence begins. */
export const capital = (text: string): string => text[0]!.toUpperCase() + text.slice(1);

export const percent = (value: number): string => `${Math.round(value * 100)}%`;

/** What the drawing is called, under it. */
export const titleLine = (title: string): HTMLElement => element("p", "figTitle", title);
