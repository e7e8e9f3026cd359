import { expect, test } from "vitest";
import type { HostedApi } from "#common/globals.ts";
import { call } from "./call.ts";

test("under a desktop host its own core answers, however late it comes and in whatever order", async () => {
  const answers: ((out: string) => void)[] = [];
  const host = (payload: string) => new Promise<string>((answer) => answers.push((out) => answer(out || payload)));
  const early = call("earth.measures", { earth: "history" });
  const state = call("app.state");
  await new Promise((passed) => setTimeout(passed, 50));
  window.hostBridge = { api: { call: host } as unknown as HostedApi };
  dispatchEvent(new Event("hostbridgeready"));
  await expect.poll(() => answers.length).toBe(2);
  answers[1]!('{"ok":false,"error":"","code":"invalid"}');
  await expect(state).rejects.toMatchObject({ message: "Zerun could not do that.", code: "invalid" });
  answers[0]!('{"ok":true,"result":["its own"]}');
  expect(await early).toEqual(["its own"]);
  delete window.hostBridge;
});
