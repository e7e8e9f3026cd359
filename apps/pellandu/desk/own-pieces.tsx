import { type DeskArticle, deskOf } from "#common/paper/members-desk.ts";
import { articleHref } from "./address.ts";
import { NEW, type Text } from "./draft.ts";

interface Props {
  /** Nothing as long as the desk hasn't told. */
  articles: readonly DeskArticle[] | undefined;
  isWaiting: boolean;
  open: number;
  typed: { readonly [id: number]: Text };
  /** A new piece is on its way, and must stay in the form until the desk has answered. */
  isUnheard: boolean;
  onEdit: (id: number) => void;
  onWithdraw: (id: number) => void;
}

export const OwnPieces = ({ articles, isWaiting, isUnheard, ...rest }: Props) => (
  <section>
    <h2>Your pieces</h2>
    {Object.entries(rest.typed).map(
      ([id, { title }]) =>
        Number(id) < NEW && (
          <article key={id}>
            <h3>{title || "Without a headline"}</h3>
            <p>New · not saved yet</p>
            <p className="row">
              <button
                type="button"
                className="btn outline"
                disabled={isUnheard}
                onClick={() => rest.onEdit(Number(id))}
              >
                Edit
              </button>
            </p>
          </article>
        ),
    )}
    {articles?.length === 0 && !Object.keys(rest.typed).some((id) => Number(id) < NEW) && (
      <p className="soft">Nothing yet. Your first piece will appear here.</p>
    )}
    {!articles && (
      <p className="soft">{isWaiting ? "Asking the desk…" : "They are on the desk, and show when it answers."}</p>
    )}
    {articles?.map((article) => (
      <OwnPiece key={article.id} article={article} {...rest} />
    ))}
  </section>
);

const OwnPiece = ({
  article,
  open,
  typed,
  onEdit,
  onWithdraw,
}: { article: DeskArticle } & Pick<Props, "open" | "typed" | "onEdit" | "onWithdraw">) => {
  const { id, slug, title, status, note } = article;
  return (
    <article aria-current={open === id ? "true" : undefined}>
      <h3>{title}</h3>
      <p>
        <span className={`status ${status}`}>{status}</span> {deskOf(article)} desk
        {typed[id] !== undefined && " · not saved yet"}
      </p>
      {status === "returned" && note && <p className="soft">{note}</p>}
      <p className="row">
        {status === "published" ? (
          <a className="btn outline" href={articleHref(slug)}>
            Read it
          </a>
        ) : (
          <button type="button" className="btn outline" onClick={() => onEdit(id)}>
            Edit
          </button>
        )}
        {status === "submitted" && (
          <button type="button" className="btn quiet" onClick={() => onWithdraw(id)}>
            Withdraw
          </button>
        )}
      </p>
    </article>
  );
};
