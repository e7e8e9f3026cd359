import type { DeskArticle } from "#common/paper/members-desk.ts";
import { roomForm } from "#kit/form/room-form.ts";

/** What a writer fills in. */
export type Text = Pick<DeskArticle, "title" | "desk" | "kicker" | "excerpt" | "body">;

export const NO_TEXT: Text = { title: "", desk: "", kicker: "", excerpt: "", body: "" };

/** The number of a piece that the desk doesn't know yet. */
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

export const useDeskDraft = roomForm<Draft>({ name: "desk" });
export const EMPTY: Draft = { open: NEW, texts: {}, notes: {}, unheard: null };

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
