import * as v from "valibot";
import { ds, fmtDate } from "../days/days.ts";
import { ask, isEnded, type Reply } from "../members/server.ts";
import { askShared } from "../members/shared-record.ts";

/** The desk where members write for the paper and editors read what they send. It stands on the community's server. */

const text = v.fallback(v.string(), "");

const DeskArticle = v.object({
  id: v.fallback(v.number(), 0),
  /** Its address: `article.html?a=…`. */
  slug: text,
  title: text,
  desk: text,
  kicker: text,
  excerpt: text,
  /** As `desk-text.ts` reads it. A list may leave it out. */
  body: text,
  status: v.fallback(v.picklist(["draft", "submitted", "published", "returned"]), "published"),
  /** The editors' words to the writer. */
  note: text,
  handle: text,
  author: text,
  /** ISO time; empty until then. */
  published: text,
});
export type DeskArticle = v.InferOutput<typeof DeskArticle>;

const readArticles = (answer: unknown): readonly DeskArticle[] =>
  Array.isArray(answer)
    ? answer.flatMap((each) => {
        const read = v.safeParse(DeskArticle, each);
        return read.success ? [read.output] : [];
      })
    : [];

/** It says "no such piece" with a status that elsewhere means that nobody is there. */
const absent = [503] as const;
const place = (action: string, query = "") => `news.php?a=${action}${query}`;

/** What it answered, or why not: a sentence for the person, or nothing when it could not be reached. */
export type FromDesk<Answer> = { readonly ok: true; readonly answer: Answer } | DeskRefusal;
export interface DeskRefusal {
  readonly ok: false;
  readonly err?: string;
  readonly offline?: true;
  /** The server knows nobody here. */
  readonly isVisitor?: true;
}

const read = <Answer>(reply: Reply, answer: (reply: Reply) => Answer | undefined): FromDesk<Answer> => {
  const found = reply.ok ? answer(reply) : undefined;
  if (found !== undefined) return { ok: true, answer: found };
  if (isEnded(reply)) return { ok: false, isVisitor: true, err: "Sign in with your server account first." };
  const err = typeof reply.err === "string" ? reply.err : undefined;
  return { ok: false, ...(err && { err }), ...(reply.offline && { offline: true }) };
};

const articlesOf = ({ articles }: Reply) => readArticles(articles);
const articleOf = ({ article }: Reply) => readArticles([article])[0];

/** The published pieces, newest first. */
export const publishedPieces = async (): Promise<FromDesk<readonly DeskArticle[]>> =>
  read(await ask(place("list"), { absent }), articlesOf);

/** One piece, which may not be published. */
export const pieceAt = async (slug: string): Promise<FromDesk<DeskArticle>> =>
  read(await ask(place("one", `&slug=${encodeURIComponent(slug)}`), { absent }), articleOf);

export interface OwnDesk {
  readonly articles: readonly DeskArticle[];
  readonly isEditor: boolean;
  /** What a piece may be filed under. */
  readonly desks: readonly string[];
  readonly rank: number;
}

/** What whoever is signed in has written there, and may do. */
export const ownDesk = async (): Promise<FromDesk<OwnDesk>> =>
  read(await askShared(place("mine"), { absent }), (reply) => {
    const desks = Array.isArray(reply.desks) ? reply.desks.filter((desk) => typeof desk === "string") : [];
    return {
      articles: articlesOf(reply),
      isEditor: reply.editor === true,
      desks: desks.length ? desks : ["Community"],
      rank: Number(reply.rank) || 0,
    };
  });

export interface Submission extends Pick<DeskArticle, "id" | "title" | "desk" | "kicker" | "excerpt" | "body"> {
  /** To the editors; otherwise it is kept as a draft. */
  readonly send: boolean;
}

/** `id` 0 begins a new piece. */
export const submitPiece = async (piece: Submission): Promise<FromDesk<DeskArticle>> =>
  read(await askShared(place("submit"), { body: piece, absent }), articleOf);

export const withdrawPiece = async (id: number): Promise<FromDesk<true>> =>
  read(await askShared(place("withdraw"), { body: { id }, absent }), () => true);

/** What waits for the editors. */
export const waitingPieces = async (): Promise<FromDesk<readonly DeskArticle[]>> =>
  read(await askShared(place("queue"), { absent }), articlesOf);

export const reviewPiece = async (id: number, decision: "publish" | "return", note: string): Promise<FromDesk<true>> =>
  read(await askShared(place("review"), { body: { id, decision, note }, absent }), () => true);

/** What a reader is told of a piece's writer and desk, where the desk knows nothing. */
export const deskOf = ({ desk }: Pick<DeskArticle, "desk">): string => desk || "Community";
export const writerOf = ({ author }: Pick<DeskArticle, "author">): string => author || "A member";

/** The day of its publication, as people here write days; nothing where there is none. */
export function publishedOn({ published }: Pick<DeskArticle, "published">): string {
  const at = new Date(published);
  return Number.isNaN(at.getTime()) ? "" : fmtDate(ds(at), { year: "numeric", month: "long", day: "numeric" });
}
