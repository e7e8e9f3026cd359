import { HOSTS } from "./hosts.ts";

/** Tests play the feeds with a server of their own. */
interface Reach {
  fetch: typeof fetch;
}
const outside: Reach = { fetch: (...asked) => fetch(...asked) };

let live: AbortController | undefined;

/** Dark ends what is under way too. */
export function setLive(on: boolean): void {
  if (on === isLive()) return;
  live?.abort(new Error(DARK));
  live = on ? new AbortController() : undefined;
}
export const isLive = (): boolean => live !== undefined;

const DARK = "Zerun is Dark: nothing leaves this device. Go Live first.";
/** Some feeds take half a minute for an answer; none is worth more. */
const PATIENCE = 60_000;

/** There was no way to a feed: nothing that it has asked of us, such as to wait. */
export class Unreached extends Error {}

/** The one way out: to a public feed, and only while Live. */
export async function fetchFeed(address: string, { fetch } = outside): Promise<Response> {
  if (!live) throw new Error(DARK);
  const { protocol, host } = new URL(address);
  if (protocol !== "https:" || !HOSTS.some((known) => known === host)) throw new Error(`${host} is none of the feeds.`);
  const signal = AbortSignal.any([live.signal, AbortSignal.timeout(PATIENCE)]);
  let answer: Response;
  try {
    // No cookie, no name of this page: nothing tells who asks.
    answer = await fetch(address, { signal, credentials: "omit", referrerPolicy: "no-referrer", cache: "no-store" });
  } catch (error) {
    if (signal.aborted) throw signal.reason;
    throw new Unreached("it can’t be reached", { cause: error });
  }
  if (answer.status === 429) throw new Error("it is asked too often just now");
  if (!answer.ok) throw new Error(`it answered ${answer.status}`);
  return answer;
}

export async function fetchJson(address: string): Promise<unknown> {
  const text = await (await fetchFeed(address)).text();
  try {
    return JSON.parse(text);
  } catch {
    throw new Error(text.trim().slice(0, 120) || "it answered nothing");
  }
}

export const fetchText = async (address: string): Promise<string> => (await fetchFeed(address)).text();
