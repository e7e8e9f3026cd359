import { expect, test, vi } from "vitest";
import { ClockedMedia, type Piece } from "./clocked-media.ts";
import clock from "./fixtures/clock.mp4?url";

const piece = (id: string, start: number, end: number, from = start): Piece => ({
  ...{ id, media: "clock", kind: "video", start, end, in: from, speed: 1 },
});
const quiet = () => 0;

test("pieces get an element before their start and give it back, and there are never more than allowed", async () => {
  const made = vi.spyOn(document, "createElement");
  const media = new ClockedMedia({ addressOf: async () => clock, most: 3 });
  const pieces = Array.from({ length: 40 }, (_, at) => piece(`${at}`, at / 5, (at + 1) / 5, 7.8 - at / 5));
  media.follow(pieces, 0, false, quiet);
  await expect.poll(() => media.isReady(0) && media.picture("0")).toBeTruthy();
  // The next one waits at its first picture already.
  await expect.poll(() => media.picture("1")?.currentTime).toBeCloseTo(7.6, 1);
  for (let t = 0; t < 8; t += 0.05) media.follow(pieces, t, false, quiet);
  expect(media.picture("0")).toBeNull();
  await expect.poll(() => media.picture("39")?.currentTime).toBeCloseTo(0.2, 1);
  expect(made.mock.calls.filter(([name]) => name === "video")).toHaveLength(3);
  made.mockRestore();
  media.end();
});

test("what was cut through plays on without a seam, and what can't be read is not waited for", async () => {
  const addressOf = async (name: string) => (name === "clock" ? clock : null);
  const media = new ClockedMedia({ addressOf });
  const halves = [piece("a", 0, 2), piece("b", 2, 4)];
  media.follow(halves, 1.9, false, quiet);
  await expect.poll(() => media.picture("a")).toBeTruthy();
  const element = media.picture("a");
  const moved = vi.fn();
  element!.addEventListener("seeking", moved);
  media.follow(halves, 2.002, true, quiet);
  expect([media.picture("b"), media.picture("a"), moved.mock.calls.length]).toEqual([element, null, 0]);

  media.follow([{ ...piece("c", 0, 9), media: "gone" }], 3, false, quiet);
  expect(media.isReady(3)).toBe(false);
  await expect.poll(() => media.isReady(3)).toBe(true);
  media.end();
});

test("a finger that goes on sees the pictures on its way", async () => {
  const seen: number[] = [];
  const onPicture = () => {
    const film = media.picture("a");
    if (film) seen.push(Math.round(film.currentTime));
  };
  const media: ClockedMedia = new ClockedMedia({ addressOf: async () => clock, onPicture });
  const at = (t: number) => media.follow([piece("a", 0, 8)], t, false, quiet);
  at(0);
  await expect.poll(() => media.picture("a")).toBeTruthy();
  at(3);
  at(6);
  await expect.poll(() => media.picture("a")?.currentTime).toBeCloseTo(6, 1);
  expect(seen).toContain(3);
  media.end();
});
