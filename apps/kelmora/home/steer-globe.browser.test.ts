import { afterEach, expect, test, vi } from "vitest";
import { storedLens, storeLens } from "./globe-lens.ts";
import { applyLens, pauseAndZoomGlobe } from "./steer-globe.ts";

let frame: HTMLIFrameElement;
let pressed: string[] = [];

/** A page with such buttons, which come when told. */
function open() {
  pressed = [];
  frame = document.createElement("iframe");
  document.body.append(frame);
  return (...titles: string[]) => {
    const page = frame.contentDocument!;
    page.body.append(page.createElement("canvas"));
    for (const title of titles) {
      const button = page.createElement("button");
      button.title = title;
      button.onclick = () => pressed.push(title);
      page.body.append(button);
    }
  };
}
afterEach(() => {
  frame.remove();
  vi.useRealTimers();
});

test("a lens waits for its button, and one that is called off never presses it", async () => {
  vi.useFakeTimers();
  const show = open();
  const first = new AbortController();
  void applyLens(frame, "colonial", first.signal);
  await vi.advanceTimersByTimeAsync(1000);
  first.abort();
  void applyLens(frame, "black", new AbortController().signal);
  show("Colonial independence lens", "Black history lens");
  await vi.advanceTimersByTimeAsync(10_000);
  expect(pressed).toEqual(["Black history lens"]);
  expect(vi.getTimerCount()).toBe(0);
});

test.each([
  [
    ["Pause rotation", "Zoom out"],
    ["Pause rotation", "Zoom out", "Zoom out"],
  ],
  // Somebody has paused it, and may have come near.
  [["Resume rotation", "Zoom out"], []],
])("of %j it presses %j", async (titles, expected) => {
  vi.useFakeTimers();
  const show = open();
  void pauseAndZoomGlobe(frame, new AbortController().signal);
  await vi.advanceTimersByTimeAsync(500);
  show(...titles);
  await vi.advanceTimersByTimeAsync(2000);
  expect(pressed).toEqual(expected);
});

test.each([
  [null, "colonial"],
  ["black", "black"],
  ["BLACK", "colonial"],
  ["x", "colonial"],
])("a stored %s reads as %s", (stored, lens) => {
  if (stored) localStorage.setItem("kelmora_globe_lens", stored);
  else localStorage.removeItem("kelmora_globe_lens");
  expect(storedLens()).toBe(lens);
  storeLens("black");
  expect(localStorage.getItem("kelmora_globe_lens")).toBe("black");
});
