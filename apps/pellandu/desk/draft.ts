import type { DeskArticle } from "#common/paper/members-desk.ts";
import { roomForm } from "#kit/form/room-form.ts";

/** What a writer fills in. */
export type Text = Pick<DeskArticle, "title" | "desk" | "kicker" | "excerpt" | "body">;

export const NO_TEXT: Text = { title: "", desk: "", kicker: "", excerpt: "", body: "" };

export const isSame = (a: Text, b: Text) =>
  (Object.keys(NO_TEXT) as (keyof Text)[]).every((name) => a[name] === b[name]);

/** The number of a piece that the desk doesn't know yet. Further ones wait under the numbers below it. */
export const NEW = 0;

interface Draft {
  /** The piece in the form. */
  open: number;
  /** What was typed and not yet saved, whole, by the number of its piece. */
  texts: { readonly [id: number]: Text };
  /** An editor's half-written notes to writers, by the number of their piece. */
  notes: { readonly [id: number]: string };
  /** A new piece went out, and no answer came. The desk may have it: then it is not sent as a second one. */
  unheard: { readonly title: string; readonly known: readonly number[] } | null;
}

export const EMPTY: Draft = { open: NEW, texts: {}, notes: {}, unheard: null };
export const useDeskDraft = roomForm<Draft>({ name: "desk", join: joined });

/** Somebody wrote in two windows. Where both hold a text of the same piece, the other one becomes a new piece. */
export function joined(one: Partial<Draft>, other: Partial<Draft>): Draft {
  // What went out without an answer is the new piece of its own window.
  const [first, second] = other.unheard ? [other, one] : [one, other];
  const texts: Record<number, Text> = { ...first.texts };
  for (const [id, text] of Object.entries(second.texts ?? {})) {
    if (Object.values(texts).some((known) => isSame(known, text))) continue;
    texts[Number(id) in texts ? Math.min(NEW, ...Object.keys(texts).map(Number)) - 1 : Number(id)] = text;
  }
  return { ...EMPTY, ...first, texts, notes: { ...second.notes, ...first.notes } };
}

/** A new piece that was waiting comes into the form, and the one that was there waits. */
export function takenUp(texts: Draft["texts"], id: number): Draft["texts"] {
  const { [id]: taken = NO_TEXT, [NEW]: before, ...others } = texts;
  return { ...others, [NEW]: taken, ...(before && { [id]: before }) };
}

/** Nothing is left here that the desk doesn't have. */
export const isSettled = ({ open, texts, notes, unheard }: Draft): boolean =>
  open === NEW && !unheard && !Object.keys(texts).length && !Object.values(notes).some(Boolean);

/** The piece that the desk has made of what went out without an answer. */
export const arrived = (
  { unheard }: Pick<Draft, "unheard">,
  articles: readonly DeskArticle[],
): DeskArticle | undefined =>
  unheard ? articles.find(({ id, title }) => title === unheard.title && !unheard.known.includes(id)) : undefined;

export const without = <Value>(all: { readonly [id: number]: Value }, id: number): { readonly [id: number]: Value } => {
  const { [id]: _gone, ...others } = all;
  return others;
};
