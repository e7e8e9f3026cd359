import { expect, test } from "vitest";
import clock from "./fixtures/clock.mp4?url";
import turned from "./fixtures/turned.mp4?url";
import { soundOutline } from "./sound-outline.ts";

const fileAt = async (address: string) => (await fetch(address)).blob();

test("the outline of a film's sound is loud where it is loud, and null for a silent film", async () => {
  const { peaks, duration } = (await soundOutline(await fileAt(clock), 80))!;
  expect([duration, peaks.length, Math.max(...peaks)]).toEqual([expect.closeTo(8, 0), 80, 1]);
  expect(Math.min(...peaks.slice(1, 38))).toBeGreaterThan(0.4);
  expect(Math.max(...peaks.slice(42))).toBeLessThan(0.1);
  expect(await soundOutline(await fileAt(turned))).toBeNull();
  await expect(soundOutline(new Blob(["no film at all"]))).rejects.toThrow();
});
