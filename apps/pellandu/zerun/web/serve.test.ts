import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Core, serveCore, type WorkerReply } from "./serve.ts";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const said = (cmd: string, args = {}) => JSON.stringify({ suite: "zerun", cmd, args });

function serve(own: Partial<Core> = {}) {
  const core = {
    dispatch: vi.fn((payload: string) => JSON.stringify({ ok: true, result: JSON.parse(payload).cmd })),
    tick: vi.fn(() => false),
    save: vi.fn(async () => {}),
    ...own,
  };
  let resolve: (core: Core) => void = () => {};
  let reject: (error: unknown) => void = () => {};
  const promise = new Promise<Core>((start, fail) => {
    [resolve, reject] = [start, fail];
  });
  const replies: WorkerReply[] = [];
  const ask = serveCore(promise, (reply) => replies.push(reply));
  return { core, ask, replies, begin: () => resolve(core), fail: reject };
}
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

test("requests that came during the start are answered in their order; one that fails to start answers all", async () => {
  const { ask, replies, begin } = serve();
  ask({ id: 1, payload: said("app.state") });
  ask({ id: 2, payload: said("places.save") });
  await pass(5000);
  expect(replies).toEqual([]);
  begin();
  await pass(0);
  expect(replies.map(({ id }) => id)).toEqual([1, 2]);

  const broken = serve();
  broken.ask({ id: 1, payload: said("app.state") });
  broken.fail(new Error("Zerun could not load its core."));
  await pass(0);
  broken.ask({ id: 2, payload: said("app.state") });
  await pass(0);
  const out = JSON.stringify({
    ok: false,
    error: "Zerun could not start in this browser: Zerun could not load its core.",
    code: "boot",
  });
  expect(broken.replies).toEqual([
    { id: 1, out },
    { id: 2, out },
  ]);
});

test("a burst of writing commands is saved once, 400 ms after the last", async () => {
  const { core, ask, begin } = serve();
  begin();
  for (const cmd of ["places.save", "stories.list", "ui.prefs"]) {
    ask({ id: 1, payload: said(cmd) });
    await pass(100);
  }
  ask({ id: 2, payload: said("earth.map") });
  await pass(299);
  expect(core.save).not.toHaveBeenCalled();
  await pass(1);
  expect(core.save).toHaveBeenCalledOnce();
});

test("Live reads one feed after the other, rests when all are read, and ends at once", async () => {
  let left = 2;
  const { core, ask, begin } = serve({ tick: vi.fn(() => --left > 0) });
  begin();
  ask({ id: 1, payload: said("settings.set", { network: "live" }) });
  await pass(299);
  expect(core.tick).toHaveBeenCalledTimes(0);
  await pass(1);
  expect(core.tick).toHaveBeenCalledTimes(1);
  await pass(1500);
  expect(core.tick).toHaveBeenCalledTimes(2);
  await pass(59_999);
  expect(core.tick).toHaveBeenCalledTimes(2);
  // Another setting leaves it as it is; said again, it begins anew.
  ask({ id: 2, payload: said("settings.set", { reduced_motion: true }) });
  await pass(1);
  expect(core.tick).toHaveBeenCalledTimes(3);
  ask({ id: 3, payload: said("settings.set", { network: "live" }) });
  await pass(300);
  expect(core.tick).toHaveBeenCalledTimes(4);
  ask({ id: 4, payload: said("settings.set", { network: "dark" }) });
  await pass(200_000);
  expect(core.tick).toHaveBeenCalledTimes(4);
});

test("a step that ends after Dark plans no other, and one that fails waits a minute", async () => {
  const ends: (() => void)[] = [];
  const slow = serve({ tick: vi.fn(() => new Promise<boolean>((end) => ends.push(() => end(true)))) });
  slow.begin();
  slow.ask({ id: 1, payload: said("settings.set", { network: "live" }) });
  await pass(300);
  slow.ask({ id: 2, payload: said("settings.set", { network: "dark" }) });
  await pass(0);
  ends[0]!();
  await pass(200_000);
  expect(slow.core.tick).toHaveBeenCalledOnce();

  vi.spyOn(console, "debug").mockReturnValue();
  const failing = serve({ tick: vi.fn(() => Promise.reject(new Error("no"))) });
  failing.begin();
  failing.ask({ id: 1, payload: said("settings.set", { network: "live" }) });
  await pass(300 + 59_999);
  expect(failing.core.tick).toHaveBeenCalledTimes(1);
  await pass(1);
  expect(failing.core.tick).toHaveBeenCalledTimes(2);
});

test("a core that was left Live goes on with it, and a page may ask while another answer waits", async () => {
  const waits = new Promise<string>(() => {});
  const { core, ask, replies, begin } = serve({
    dispatch: vi.fn((payload: string) =>
      payload.includes("current.refresh")
        ? waits
        : JSON.stringify({ ok: true, result: { settings: { network: "live" } } }),
    ),
  });
  begin();
  ask({ id: 1, payload: said("current.refresh") });
  ask({ id: 2, payload: said("app.state") });
  await pass(300);
  expect(replies.map(({ id }) => id)).toEqual([2]);
  expect(core.tick).toHaveBeenCalledOnce();
});
