import { afterEach, expect, test } from "vitest";
import { whileShown } from "./while-shown.ts";

const settle = (ms = 120) => new Promise((done) => setTimeout(done, ms));

afterEach(() => document.body.replaceChildren());

test("a loop rests while its element is scrolled away or not displayed", async () => {
  const element = document.createElement("div");
  element.style.height = "100px";
  document.body.append(element);
  let frames = 0;
  const stop = whileShown(element, () => frames++);
  const counted = async () => {
    await settle();
    frames = 0;
    await settle();
    return frames;
  };
  await expect.poll(counted).toBeGreaterThan(2);
  element.style.marginTop = "5000px";
  await expect.poll(counted).toBe(0);
  element.style.marginTop = "0";
  await expect.poll(counted).toBeGreaterThan(2);
  element.style.display = "none";
  await expect.poll(counted).toBe(0);
  element.style.display = "";
  await expect.poll(counted).toBeGreaterThan(2);
  stop();
  await expect.poll(counted).toBe(0);
});

test("a loop inside a frame rests while the frame is hidden, and goes on after however long a time", async () => {
  const holder = document.createElement("div");
  const frame = document.createElement("iframe");
  const place = (file: string) => new URL(file, import.meta.url);
  frame.srcdoc = `<div style="height:100px"></div><script type="module">
    import { untouchedFor } from "${place("./attention.ts")}";
    import { whileShown } from "${place("./while-shown.ts")}";
    const clock = performance.now.bind(performance);
    window.away = window.drawn = 0;
    performance.now = () => clock() + window.away;
    new IntersectionObserver(([seen]) => { window.isSeen = seen.isIntersecting; }).observe(document.documentElement);
    whileShown(document.querySelector("div"), () => {
      window.drawn++;
      return untouchedFor() < 60_000;
    });
  </script>`;
  holder.append(frame);
  document.body.append(holder);
  const page = () => frame.contentWindow as Window & { away?: number; drawn?: number; isSeen?: boolean };
  const drawnInAMoment = async () => {
    page().drawn = 0;
    await settle();
    return page().drawn;
  };
  await expect.poll(() => page().drawn).toBeGreaterThan(2);
  holder.hidden = true;
  await expect.poll(drawnInAMoment).toBe(0);
  // On a busy machine nothing may be drawn for a moment, though the frame hasn't heard yet that it is hidden.
  await expect.poll(() => page().isSeen).toBe(false);
  page().away = 120_000;
  holder.hidden = false;
  await expect.poll(() => page().drawn).toBeGreaterThan(2);
});
