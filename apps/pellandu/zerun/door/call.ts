import { messageOf } from "#common/message-of.ts";
import { kept } from "../kept/kept.ts";
import type { Command, Said, Told } from "../vocabulary/commands.ts";
import { CoreError } from "../vocabulary/core-error.ts";
import { followNetwork } from "./follow-network.ts";
import { OWN_ANSWERS } from "./own-answers.ts";
import { askWorker, isWeb, startWorker, token } from "./worker.ts";

type CoreReply = { ok: true; result: unknown } | { ok: false; error: string; code?: string };
type Transport = (payload: string) => Promise<string>;

const HOST_MS = 8000;
let chosen: Promise<Transport> | undefined;

async function choose(): Promise<Transport> {
  if (isWeb) {
    startWorker();
    // Whose settings can't be read is Dark.
    followNetwork().catch(() => {});
    return askWorker;
  }
  const desktop = (): Transport | undefined => {
    const api = window.hostBridge?.api;
    return api?.call && ((payload) => api.call!(payload));
  };
  const there = desktop();
  if (there) return there;
  if (token)
    return async (body) => {
      const headers = { "Content-Type": "application/json", "X-Zerun-Token": token };
      return (await fetch("/rpc", { method: "POST", headers, body })).text();
    };
  await new Promise<void>((ready) => {
    addEventListener("hostbridgeready", () => ready(), { once: true });
    setTimeout(ready, HOST_MS);
  });
  const late = desktop();
  if (!late) throw new Error("Zerun needs its desktop core. Open Zerun from its app, not a browser.");
  return late;
}

/** What the core needs of what the person keeps: it holds none of it. */
function withKept(cmd: string, args: object): object {
  const { places, watchers } = kept.now();
  if (cmd === "current.state") return { ...args, places };
  if (cmd === "watchers.list") return { ...args, watchers };
  return args;
}

async function answerHere(cmd: string, args: object): Promise<CoreReply | undefined> {
  if (!Object.hasOwn(OWN_ANSWERS, cmd)) return undefined;
  try {
    await kept.open();
    const answer = OWN_ANSWERS[cmd as keyof typeof OWN_ANSWERS] as (said: object) => unknown;
    return { ok: true, result: await answer(args) };
  } catch (error) {
    return { ok: false, error: messageOf(error), code: error instanceof CoreError ? error.code : "failed" };
  }
}

/** The core's answer as it is. */
export async function raw(suite: string, cmd: string, args: object = {}): Promise<CoreReply> {
  // A failed choice stays, and each request fails with the same words.
  chosen ??= choose();
  const send = await chosen;
  const ask = async (said: object): Promise<CoreReply> =>
    JSON.parse(await send(JSON.stringify({ suite, cmd, args: said })));
  if (!isWeb) return ask(args);
  const own = await answerHere(cmd, args);
  if (own) return own;
  const reply = await ask(withKept(cmd, args));
  if (cmd !== "app.state" || !reply.ok) return reply;
  await kept.open();
  return { ok: true, result: { ...(reply.result as object), settings: kept.now().settings } };
}

/** Asks the core, wherever it runs. Rejects with a sentence for the person. */
export async function call<C extends Command>(cmd: C, ...[args]: Asked<Said<C>>): Promise<Told<C>> {
  const reply = await raw("zerun", cmd, args);
  if (!reply.ok) throw new CoreError(reply.error || "Zerun could not do that.", reply.code);
  return reply.result as Told<C>;
}

/** Nothing has to be said where all of it is optional. */
type Asked<Args> = Partial<Args> extends Args ? [args?: Args] : [args: Args];
