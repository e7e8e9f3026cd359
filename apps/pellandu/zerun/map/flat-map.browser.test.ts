import { expect, test } from "vitest";
import { FlatMap } from "./flat-map.ts";
import { type Camera, HOME } from "./look.ts";

test("a card may push the far south up, and when it goes the map fills the screen again", () => {
  const host = document.createElement("div");
  host.style.cssText = "width: 412px; height: 650px";
  document.body.append(host);
  let camera: Camera = HOME;
  const map = new FlatMap(host, { theme: "history", onMeant() {} }, HOME, (moved) => {
    camera = moved;
  });
  const lowest = camera.lat;
  map.select("atlas:ZAF");
  map.show({ lat: -50, lon: 24 }, 300);
  expect(camera.lat).toBeLessThan(lowest - 20);
  map.select(null);
  // Half the height lies below the middle, and nothing below the South Pole.
  expect(camera.lat - 71).toBeGreaterThanOrEqual(-90);
  map.dispose();
  host.remove();
});
