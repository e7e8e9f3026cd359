import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { page as screen } from "vitest/browser";
import { render } from "vitest-browser-react";
import "#kit/look/look.css";
import "../look.css";
import { ENTRIES } from "#content/book/book.ts";
import { CONTENTS } from "#content/book/contents.ts";
import { EntryPage } from "../pages/entry.tsx";
import { loadCoast } from "./coast.ts";

interface Written {
  text: string;
  left: number;
  right: number;
  top: number;
  bottom: number;
}
/** What the figure's last frame has written, and where. */
let written: Written[] = [];

beforeEach(async () => {
  await screen.viewport(360, 640);
  await loadCoast("fine");
  // Time stands still: whatever changes now was changed by a hand.
  const now = performance.now();
  vi.spyOn(performance, "now").mockReturnValue(now);
  // The entries' things need no drawing here.
  const { getContext } = HTMLCanvasElement.prototype;
  vi.spyOn(HTMLCanvasElement.prototype, "getContext").mockImplementation(function (
    this: HTMLCanvasElement,
    kind: string,
  ) {
    return kind === "2d" ? getContext.call(this, kind) : null;
  } as typeof getContext);
  const { clearRect, fillText } = CanvasRenderingContext2D.prototype;
  vi.spyOn(CanvasRenderingContext2D.prototype, "clearRect").mockImplementation(function (this, ...area) {
    written = [];
    clearRect.apply(this, area);
  });
  vi.spyOn(CanvasRenderingContext2D.prototype, "fillText").mockImplementation(function (this, text, x, y) {
    const box = this.measureText(text);
    written.push({
      text,
      left: x - box.actualBoundingBoxLeft,
      right: x + box.actualBoundingBoxRight,
      top: y - box.actualBoundingBoxAscent,
      bottom: y + box.actualBoundingBoxDescent,
    });
    fillText.call(this, text, x, y);
  });
});
afterEach(() => {
  vi.restoreAllMocks();
  document.documentElement.style.fontSize = "";
});

const frames = async (count: number) => {
  for (let frame = 0; frame < count; frame++) await new Promise(requestAnimationFrame);
};

/** The figure's picture, once nothing is missing any more: its letters and its land come a moment later. */
async function atRest(canvas: HTMLCanvasElement): Promise<string> {
  let before = "";
  for (let same = 0; same < 4; ) {
    await frames(3);
    await document.fonts.ready;
    const now = canvas.toDataURL();
    same = now === before && written.length ? same + 1 : 0;
    before = now;
  }
  return before;
}

/** One move of a reader's hand: a slider to its end, or else the last thing in the drawing, or a button below it. */
function move(figure: HTMLElement) {
  const range = figure.querySelector<HTMLInputElement>("input[type=range]");
  if (range) {
    range.value = range.max;
    range.dispatchEvent(new Event("input", { bubbles: true }));
  } else
    (
      [...figure.querySelectorAll<HTMLElement>(".figSpot")].at(-1) ?? figure.querySelector<HTMLElement>(".pbtn")!
    ).click();
}

const faultsOf = ({ text, left, right, top, bottom }: Written, at: number, { width, height }: DOMRect) => [
  ...(left < 0 || top < 0 || right > width || bottom > height ? [`${text}: off the drawing`] : []),
  ...written
    .slice(at + 1)
    .filter((other) => left < other.right && other.left < right && top < other.bottom && other.top < bottom)
    .map((other) => `${text} / ${other.text}`),
];

/** Those whose names are the closest, for a phone set to its largest letters. */
const CLOSE = new Set(["cities-of-sahel", "northern-nations", "korea-japan-medieval", "mongol-steppe"]);
const shown = (letters: string) => ENTRIES.map(({ n, id, demo }) => [n, id, demo.id, letters] as const);

test.each([...shown("100%"), ...shown("130%").filter(([, id]) => CLOSE.has(id))])(
  "entry %i, %s: its %s answers the first move, and no text covers another on a small phone, letters at %s",
  async (n, _id, _kind, letters) => {
    document.documentElement.style.fontSize = letters;
    await render(
      <div className="priscala">
        <EntryPage heading={CONTENTS[n - 1]!} />
      </div>,
    );
    const figure = document.querySelector<HTMLElement>(".book-figure")!;
    figure.scrollIntoView();
    const canvas = figure.querySelector("canvas")!;
    const before = await atRest(canvas);
    const high = figure.offsetHeight;
    move(figure);
    await expect.poll(() => canvas.toDataURL()).not.toBe(before);
    await atRest(canvas);
    // Nothing below may jump away under the thumb.
    expect(figure.offsetHeight).toBe(high);
    expect(written.flatMap((text, at) => faultsOf(text, at, canvas.getBoundingClientRect()))).toEqual([]);
  },
);
