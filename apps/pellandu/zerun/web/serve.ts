import { messageOf } from "#common/message-of.ts";

/** A core, whoever wrote it: a request goes in as text, and its answer comes out as text. */
export interface Core {
  dispatch(payload: string): string | Promise<string>;
  /** Reads one feed while Live. Answers whether more are due. */
  tick(): boolean | Promise<boolean>;
  /** Writes what it holds to the phone; a core that does so by itself has none. */
  save?(): Promise<void>;
}

export interface WorkerRequest {
  id: number;
  payload: string;
}
export interface WorkerReply {
  id: number;
  out: string;
}

/** After these the core's data have changed, or may have: only the beginning of a name counts. */
const WRITES =
  /^(study\.save|study\.delete|places\.|settings\.set|ui\.prefs|watchers\.save|watchers\.delete|prisc\.progress|stories\.|history\.refresh|current\.refresh|events\.hazard_backfill|bring\.)/;
const SAVE_MS = 400;
const FIRST_MS = 300;
/** While feeds remain, the page's own questions are answered between them. */
const NEXT_MS = 1500;
const REST_MS = 60_000;

export const bootFailure = (error: unknown): string =>
  JSON.stringify({ ok: false, error: `Zerun could not start in this browser: ${messageOf(error)}`, code: "boot" });

/**
 * Answers the page's requests, those that came during the start in their order, and lets the core read the world while
 * Live. A core that waits for the network meanwhile answers the others: whoever says Dark is heard at once.
 */
export function serveCore(
  starting: Promise<Core>,
  reply: (reply: WorkerReply) => void,
): (request: WorkerRequest) => void {
  let saving: ReturnType<typeof setTimeout> | undefined;
  let living: ReturnType<typeof setTimeout> | undefined;
  /** Which turn of Live is the current one: a step that ends after it plans no other. */
  let turn = 0;
  let isOn = false;
  // Told with each answer.
  starting.catch(() => {});

  const save = () => {
    clearTimeout(saving);
    saving = setTimeout(async () => {
      const core = await starting;
      await core.save?.().catch((error: unknown) => console.warn("[zerun] could not save to this browser", error));
    }, SAVE_MS);
  };
  const autopilot = (on: boolean) => {
    clearTimeout(living);
    turn++;
    isOn = on;
    if (!on) return;
    const own = turn;
    const step = async () => {
      let more = false;
      try {
        const core = await starting;
        more = await core.tick();
        save();
      } catch (error) {
        console.debug("[zerun] live round", error);
      }
      if (own === turn) living = setTimeout(step, more ? NEXT_MS : REST_MS);
    };
    living = setTimeout(step, FIRST_MS);
  };
  const answer = async ({ id, payload }: WorkerRequest) => {
    try {
      const core = await starting;
      const out = await core.dispatch(payload);
      const { cmd = "", args } = JSON.parse(payload) as { cmd?: string; args?: { network?: string } };
      if (WRITES.test(cmd)) save();
      if (cmd === "settings.set" && args?.network !== undefined) autopilot(args.network === "live");
      if (cmd === "app.state" && !isOn) {
        const said = JSON.parse(out) as { ok: boolean; result?: { settings?: { network?: string } } };
        if (said.ok && said.result?.settings?.network === "live") autopilot(true);
      }
      reply({ id, out });
    } catch (error) {
      reply({ id, out: bootFailure(error) });
    }
  };
  return (request) => void answer(request);
}
