import { messageOf } from "#common/message-of.ts";
import { kept } from "../kept/kept.ts";
import type { Command, Said, Told } from "../vocabulary/commands.ts";
import { CoreError } from "./core-error.ts";
import { followNetwork } from "./follow-network.ts";
import { OWN_ANSWERS } from "./own-answers.ts";
import { askWorker, startWorker } from "./worker.ts";

export { CoreError };

type CoreReply = { ok: true; result: unknown } | { ok: false; error: string; code?: string };
type Transport = (payload: string) => Promise<string>;
type Mode = "web" | "desktop" | "dev";

const token = new URLSearchParams(location.search).get("dev");

/** The page runs in the community's site, with its core in a worker. */
export const isWeb: boolean =
  !token && document.querySelector<HTMLMetaElement>('meta[name="zerun-core"]')?.content === "web";

const HOST_MS = 8000;
let chosen: Promise<{ mode: Mode; send: Transport }> | undefined;

async function choose(): Promise<{ mode: Mode; send: Transport }> {
  if (isWeb) {
    startWorker();
    // Whose settings can't be read is Dark.
    followNetwork().catch(() => {});
    return { mode: "web", send: askWorker };
  }
  const desktop = () => {
    const api = window.hostBridge?.api;
    return api?.call && { mode: "desktop" as const, send: (payload: string) => api.call!(payload) };
  };
  const there = desktop();
  if (there) return there;
  if (token)
    return {
      mode: "dev",
      send: async (body) => {
        const headers = { "Content-Type": "application/json", "X-Zerun-Token": token };
        return (await fetch("/rpc", { method: "POST", headers, body })).text();
      },
    };
  await new Promise<void>((ready) => {
    addEventListener("hostbridgeready", () => ready(), { once: true });
    setTimeout(ready, HOST_MS);
  });
  const late = desktop();
  if (!late) throw new Error("Zerun needs its desktop core. Open Zerun from its app, not a browser.");
  return late;
}

/** A failed choice stays, and each request fails with the same words. */
const transport = () => {
  chosen ??= choose();
  return chosen;
};

export const mode = async (): Promise<Mode> => (await transport()).mode;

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
  const { mode, send } = await transport();
  const own = mode === "web" && (await answerHere(cmd, args));
  if (own) return own;
  const said = mode === "web" ? withKept(cmd, args) : args;
  const reply: CoreReply = JSON.parse(await send(JSON.stringify({ suite, cmd, args: said })));
  if (mode === "web" && cmd === "app.state" && reply.ok) {
    await kept.open();
    return { ok: true, result: { ...(reply.result as object), settings: kept.now().settings } };
  }
  return reply;
}

/** Asks the core, wherever it runs. Rejects with a sentence for the person. */
export async function call<C extends Command>(cmd: C, ...[args]: Asked<Said<C>>): Promise<Told<C>> {
  const reply = await raw("zerun", cmd, args);
  if (!reply.ok) throw new CoreError(reply.error || "Zerun could not do that.", reply.code);
  return reply.result as Told<C>;
}

/** Nothing has to be said where all of it is optional. */
type Asked<Args> = Partial<Args> extends Args ? [args?: Args] : [args: Args];
