import { PerspectiveCamera } from "three";
import { expect, test, vi } from "vitest";
import { render } from "vitest-browser-react";
import "#kit/look/look.css";
import { setSettings } from "../frame/settings.ts";
import { openAtlas } from "./atlas.ts";
import type { Look } from "./body.ts";
import { BodyWindow } from "./body-window.tsx";
import { setAtlas } from "./state.ts";
import { open, Small, settled } from "./testing.tsx";

test("a window on a page shows its own system, and the atlas looks as it did before", async () => {
  const room = await open();
  setAtlas({ clip: 1.3, selected: "anat:liver" });
  const atlas = openAtlas();
  const before = await settled();
  const canvas = document.createElement("canvas");
  canvas.style.cssText = "width:80px;height:120px";
  document.body.append(canvas);
  const eye = new PerspectiveCamera(30, 1, 0.01, 40);
  eye.position.set(0, 1, 4);
  const look: Look = {
    shows: ({ system }) => (system === "sys:skeletal" ? 1 : 0),
    glow: () => undefined,
    skin: 0,
    blood: false,
    floor: false,
  };
  atlas.paint(canvas, eye, look);
  // The skull stands above the atlas's cut, and is whole here.
  const seen = canvas.getContext("2d")!.getImageData(0, 0, canvas.width, canvas.height / 4).data;
  expect(seen.some((part) => part > 0)).toBe(true);
  expect(await (await atlas.picture()).text()).toBe(before);
  canvas.remove();
  await room.unmount();
});

test("nothing is drawn while nothing moves, or while nobody looks at what moves by itself", async () => {
  const room = await open();
  setSettings({ motion: "full" });
  const drawn = vi.spyOn(WebGL2RenderingContext.prototype, "drawElements");
  const inAMoment = async () => {
    drawn.mockClear();
    await new Promise((done) => setTimeout(done, 400));
    return drawn.mock.calls.length;
  };
  const still = { beat: false, flow: false, turning: false };
  setAtlas(still);
  await expect.poll(inAMoment).toBe(0);
  for (const moves of ["beat", "flow", "turning"] as const) {
    // Somebody is there, however long a busy machine takes.
    dispatchEvent(new Event("pointermove"));
    setAtlas({ [moves]: true });
    await expect.poll(inAMoment).toBeGreaterThan(0);
    setAtlas(still);
    await expect.poll(inAMoment).toBe(0);
  }
  const clock = performance.now.bind(performance);
  const later = vi.spyOn(performance, "now").mockImplementation(() => clock() + 120_000);
  setAtlas({ beat: true, turning: true });
  await expect.poll(inAMoment).toBe(0);
  setAtlas({ isAsked: true });
  await expect.poll(inAMoment).toBeGreaterThan(0);
  later.mockRestore();
  drawn.mockRestore();
  await room.unmount();
});

test("opened and closed twelve times, with windows in between, the atlas keeps its one context", async () => {
  await (await open()).unmount();
  const contexts = vi.spyOn(HTMLCanvasElement.prototype, "getContext");
  for (let round = 0; round < 12; round++) {
    const isWindow = round % 4 === 0;
    const shown = await render(isWindow ? <BodyWindow system="sys:digestive" name={`${round}`} /> : <Small />);
    // Its picture has been drawn.
    if (isWindow) await expect.poll(() => shown.container.querySelector("canvas")!.width).not.toBe(300);
    await shown.unmount();
  }
  expect(contexts.mock.calls.filter(([kind]) => kind !== "2d")).toEqual([]);
  const room = await open();
  const gl = document.querySelector<HTMLCanvasElement>(".atlas-view canvas")!.getContext("webgl2")!;
  expect(gl.isContextLost()).toBe(false);

  const before = (await openAtlas().picture()).size;

  // A phone takes it from a page in the background: the body comes back by itself.
  gl.getExtension("WEBGL_lose_context")!.loseContext();
  const anew = () => document.querySelector<HTMLCanvasElement>(".atlas-view canvas")?.getContext("webgl2");
  await expect.poll(() => anew() !== gl && anew()?.isContextLost() === false).toBe(true);
  expect((await openAtlas().picture()).size / before).toBeCloseTo(1, 1);
  await room.unmount();
});
