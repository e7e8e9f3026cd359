import { useState } from "react";
import { session } from "#common/members/ledger.ts";
import { rankName } from "#common/members/standing.ts";
import { useMember } from "#common/members/use-member.ts";
import type { Dispatch } from "#common/world/records.ts";
import { Icon } from "#kit/icons/icon.tsx";
import { sure } from "#kit/notices/dialog.tsx";
import { toast } from "#kit/notices/toast.ts";
import { go } from "../../frame/places.ts";
import { Avatar } from "../../parts/avatar.tsx";
import { relativeTime } from "../../parts/words.ts";
import { kept } from "../kept.ts";
import { regionOf } from "../places.ts";
import { countOf, isOwn, removePost, savedBefore, savePost } from "./marks.ts";
import { LONGEST_TITLE } from "./post.ts";
import { openReport } from "./report.tsx";
import { openShare } from "./share.tsx";
import "./card.css";

/** A kind without a label of its own stands as it is spelled. */
const KIND_LABELS: ReadonlyMap<string, string> = new Map([
  ["text", "Dispatch"],
  ["photo", "Image"],
  ["project", "Project"],
  ["announcement", "Announcement"],
  ["archive", "Archive"],
  ["share", "Shared"],
]);
export const kindLabel = (kind: string): string => KIND_LABELS.get(kind) ?? kind;

/** A longer text folds: some are five screens long. */
const FOLDS_OVER = 600;
const FOLDS_OVER_LINES = 12;
const isLong = (text: string) => text.length > FOLDS_OVER || text.split("\n").length > FOLDS_OVER_LINES;
/** Which have been unfolded: a card that was scrolled away comes back as it was. */
const unfolded = new Set<string>();

/** One dispatch, with what can be done about it. */
export function DispatchCard({ post }: { post: Dispatch }) {
  const { id, author, handle, rank, kind, scope, tribe, title, at, local } = post;
  const { heading, body } = wordsOf(post);
  const member = useMember();
  const before = kept.use((all) => savedBefore(all).get(id));
  const region = regionOf(post.regionId);
  const badge = scope === "tribe" && tribe ? tribe : kindLabel(kind);
  const facts = [rank !== undefined && rankName(rank), relativeTime(at), region?.name].filter(Boolean).join(" · ");
  const who = (
    <>
      <Avatar name={author} />
      <span>
        <b>{author}</b>
        <small>{facts}</small>
      </span>
    </>
  );
  return (
    <article className="dispatch card" aria-label={`${author}: ${title || kindLabel(kind)}`}>
      <header>
        {handle ? (
          <button type="button" className="dispatch-who" onClick={() => go("member", { handle })}>
            {who}
          </button>
        ) : (
          <div className="dispatch-who">{who}</div>
        )}
        <span className="badge">{badge}</span>
      </header>
      {heading && <h3 dir="auto">{heading}</h3>}
      <Words id={id} text={body} />
      {local && <small className="dispatch-local">On this phone only</small>}
      <footer>
        <button
          type="button"
          aria-pressed={before !== undefined}
          aria-label={`Save, ${countOf(post, before)}`}
          onClick={() => void save(post)}
        >
          <Icon name="bookmark" size={18} />
          {countOf(post, before)}
        </button>
        <button type="button" onClick={() => void openShare(post)}>
          <Icon name="export" size={18} />
          Share
        </button>
        {isOwn(member, post) ? (
          <button type="button" className="last" aria-label="Remove" onClick={() => void remove(id)}>
            <Icon name="trash" size={18} />
          </button>
        ) : (
          <button type="button" className="last" aria-label="Report" onClick={() => void openReport(id)}>
            <Icon name="flag" size={18} />
          </button>
        )}
      </footer>
    </article>
  );
}

/** Who gives no title has their first line for one: it isn't said twice. One cut out of a long line is no heading. */
function wordsOf({ title, text }: Dispatch): { heading?: string; body: string } {
  if (!title || title === text || (title.length >= LONGEST_TITLE && text.startsWith(title))) return { body: text };
  if (!text.startsWith(`${title}\n`)) return { heading: title, body: text };
  return { heading: title, body: text.slice(title.length).replace(/^\s*\n/, "") };
}

function Words({ id, text }: { id: string; text: string }) {
  const [isOpen, setOpen] = useState(() => unfolded.has(id) || !isLong(text));
  return (
    <>
      <p className={isOpen ? "dispatch-text" : "dispatch-text folded"} dir="auto">
        {text}
      </p>
      {!isOpen && (
        <button
          type="button"
          className="dispatch-more"
          onClick={() => {
            unfolded.add(id);
            setOpen(true);
          }}
        >
          Read on
        </button>
      )}
    </>
  );
}

async function save(post: Dispatch) {
  if (!session()) return toast("Sign in to keep dispatches on your record.", 4000);
  toast((await savePost(post)) ?? "Saved to your record.", 4000);
}

async function remove(id: string) {
  if (!(await sure("Remove this dispatch?", { yes: "Remove", danger: true }))) return;
  toast((await removePost(id)) ?? "Removed from the stream.", 4000);
}
