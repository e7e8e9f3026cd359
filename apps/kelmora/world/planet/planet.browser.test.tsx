import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { render } from "vitest-browser-react";
import { REGIONS } from "#content/world/regions.ts";
import Planet from "./planet.tsx";
import { openPlanet } from "./scene.ts";
import "#kit/look/look.css";
import "../world.css";

let host: HTMLElement;
let close: (() => void) | undefined;
const picked: (readonly string[])[] = [];
const turned = { yaw: 0.6, tilt: 0.25 };

beforeEach(() => {
  picked.length = 0;
  Object.assign(turned, { yaw: 0.6, tilt: 0.25 });
  host = document.createElement("div");
  host.style.cssText = "position:relative;width:412px;height:300px";
  document.body.append(host);
  host.setPointerCapture = () => {};
  close = openPlanet(host, turned, { onPick: (ids) => picked.push(ids), onLost: () => {} });
});
afterEach(() => {
  close?.();
  host.remove();
  vi.restoreAllMocks();
});

const point = (type: string, x: number, y: number) =>
  host.querySelector("canvas")!.dispatchEvent(
    new PointerEvent(type, {
      bubbles: true,
      clientX: x,
      clientY: y,
      pointerId: 1,
      isPrimary: true,
      pointerType: "touch",
    }),
  );
function press(x: number, y: number, slip = 0) {
  point("pointerdown", x, y);
  if (slip) point("pointermove", x + slip, y);
  point("pointerup", x + slip, y);
}
/** Where each region's name stands in the window, and how clear it is. */
const names = () =>
  [...host.querySelectorAll<HTMLElement>(".planet-names span")].map((line) => {
    const { left, top } = host.getBoundingClientRect();
    const [x = 0, y = 0] = [...line.style.transform.matchAll(/-?[\d.]+(?=px)/g)].map(Number);
    return { name: line.textContent, x: left + x, y: top + y, clear: Number(line.style.opacity) };
  });
const drawn = () => vi.waitFor(() => expect(names().some(({ clear }) => clear > 0.9)).toBe(true));

test("a tap on a region opens it, a thumb that slips 8 pixels turns the planet, and what lies behind it isn't touched", async () => {
  await drawn();
  const [region] = names().filter(({ clear }) => clear === 1);
  const id = REGIONS.find(({ name }) => name === region!.name)!.id;
  press(region!.x, region!.y, 7);
  expect(picked).toEqual([[id]]);
  press(region!.x, region!.y, 8);
  expect(picked).toHaveLength(1);
  // All over the picture: only what can be seen is ever meant.
  const seen = new Set(names().flatMap(({ name, clear }) => (clear > 0 ? name : [])));
  const { left, top } = host.getBoundingClientRect();
  for (let x = 60; x < 360; x += 15) for (let y = 10; y < 300; y += 15) press(left + x, top + y);
  const hidden = REGIONS.filter(({ name }) => !seen.has(name)).map((one) => one.id as string);
  const touched = new Set(picked.flat());
  expect(touched.size).toBeGreaterThan(1);
  // At the very rim a mark stands out over the ground that hides its name.
  expect(hidden.filter((one) => touched.has(one)).length).toBeLessThan(hidden.length / 2);
});

test("a finger tips it no further than it should, a fling goes on, and keys turn it too", async () => {
  await drawn();
  point("pointerdown", 200, 20);
  for (let y = 40; y < 900; y += 20) point("pointermove", 200, y);
  expect(turned.tilt).toBe(1.1);
  for (let x = 200; x > 100; x -= 20) point("pointermove", x, 880);
  const let_go = turned.yaw;
  point("pointerup", 100, 880);
  await vi.waitFor(() => expect(turned.yaw).toBeLessThan(let_go - 0.05));
  const before = turned.tilt;
  host.dispatchEvent(new KeyboardEvent("keydown", { key: "ArrowUp" }));
  expect(turned.tilt).toBeLessThan(before);
});

test("out of sight nothing is drawn", async () => {
  await drawn();
  host.style.display = "none";
  // A busy machine tells late that it is out of sight.
  await vi.waitFor(async () => {
    const { yaw } = turned;
    await new Promise((passed) => setTimeout(passed, 300));
    expect(turned.yaw).toBe(yaw);
  }, 10_000);
});

test("where a device can't draw it, its place folds away", async () => {
  const real = HTMLCanvasElement.prototype.getContext;
  vi.spyOn(HTMLCanvasElement.prototype, "getContext").mockImplementation(function (
    this: HTMLCanvasElement,
    kind: string,
    ...rest: unknown[]
  ) {
    return kind.startsWith("webgl") ? null : Reflect.apply(real, this, [kind, ...rest]);
  } as typeof real);
  await render(<Planet onPick={() => {}} />);
  await vi.waitFor(() => expect(document.querySelector(".planet-wrap")).toBeNull());
});
