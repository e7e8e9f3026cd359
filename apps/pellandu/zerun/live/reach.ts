import { HOSTS } from "./hosts.ts";

let live: AbortController | undefined;

/** Dark ends what is under way too. */
export function setLive(on: boolean): void {
  if (on === isLive()) return;
  live?.abort(new Dark());
  live = on ? new AbortController() : undefined;
}
export const isLive = (): boolean => live !== undefined;

/** No feed has failed: somebody has said that none is to be asked. */
export class Dark extends Error {
  constructor() {
    super("Zerun is Dark: nothing leaves this device. Go Live first.");
  }
}
/** Some feeds take half a minute for an answer; none is worth more. */
const PATIENCE = 60_000;

/** There was no way to a feed: nothing that it has asked of us, such as to wait. */
export class Unreached extends Error {}

/** The one way out: to a public feed, and only while Live. */
export async function fetchText(address: string): Promise<string> {
  if (!live) throw new Dark();
  const { protocol, host } = new URL(address);
  if (protocol !== "https:" || !HOSTS.some((known) => known === host)) throw new Error(`${host} is none of the feeds.`);
  const dark = live.signal;
  const signal = AbortSignal.any([dark, AbortSignal.timeout(PATIENCE)]);
  let answer: Response;
  let text: string;
  try {
    // No cookie, no name of this page: nothing tells who asks.
    answer = await fetch(address, { signal, credentials: "omit", referrerPolicy: "no-referrer", cache: "no-store" });
    // A tunnel may begin in the midst of it.
    text = await answer.text();
  } catch (error) {
    if (dark.aborted) throw dark.reason;
    throw new Unreached(signal.aborted ? "it took too long" : "it can’t be reached", { cause: error });
  }
  if (answer.status === 429) throw new Error("it is asked too often just now");
  if (!answer.ok) throw new Error(`it answered ${answer.status}`);
  return text;
}

export async function fetchJson(address: string): Promise<unknown> {
  const text = await fetchText(address);
  try {
    return JSON.parse(text);
  } catch {
    throw new Error(text.trim().slice(0, 120) || "it answered nothing");
  }
}
