import { flushSavers } from "#kit/store/saver.ts";
import { store } from "#kit/store/store.ts";
import { type Guide, study } from "../study/records.ts";

/** The whole text of a guide. It lies beside its row: lists of guides never load it. */
export interface GuideText {
  readonly text: string;
  readonly source: string;
}

export const textKey = (id: string): string => `lv:guide:${id}`;

/** As this page knows them, with the moment of their last change. Another window's change has another one. */
const known = new Map<string, { written: number; body: GuideText }>();

const NONE: GuideText = { text: "", source: "" };

/** What is known already, as long as no other window has written since. */
export function knownText({ id, written }: Guide): GuideText | undefined {
  const own = known.get(id);
  return own && own.written >= written ? own.body : undefined;
}

export async function textOf(guide: Guide): Promise<GuideText> {
  const own = knownText(guide);
  if (own) return own;
  await flushSavers();
  const stored = (await store.get<Partial<GuideText>>(textKey(guide.id))) ?? NONE;
  const body = { text: String(stored.text ?? ""), source: String(stored.source ?? guide.source) };
  // Somebody may have typed meanwhile.
  const latest = knownText(guide);
  if (latest) return latest;
  known.set(guide.id, { written: guide.written, body });
  return body;
}

/** Other windows hear of a text by its row, and everything that shows rows is drawn anew: not at each key. */
const TOLD_EVERY_MS = 500;
const telling = new Map<string, ReturnType<typeof setTimeout>>();

/** Takes a text over while it is being typed: it is stored within a second. */
export function writeText(guide: Guide, text: string): void {
  const { id } = guide;
  const body = { text, source: knownText(guide)?.source || guide.source };
  known.set(id, { written: Math.max(Date.now(), guide.written + 1), body });
  study.putWithNextWrite({ [textKey(id)]: body });
  if (!telling.has(id)) telling.set(id, setTimeout(tell, TOLD_EVERY_MS, id));
}

function tell(id: string): void {
  telling.delete(id);
  const own = known.get(id);
  if (!own) return;
  study.change(({ guides }) => ({
    guides: guides.map((guide) => (guide.id === id ? { ...guide, written: own.written } : guide)),
  }));
  // In one step with the row, whatever was stored before.
  study.putWithNextWrite({ [textKey(id)]: own.body });
}

/** Forgets a text whose guide is gone. */
export function dropText(id: string): void {
  clearTimeout(telling.get(id));
  telling.delete(id);
  known.delete(id);
  study.putWithNextWrite({ [textKey(id)]: undefined });
}
