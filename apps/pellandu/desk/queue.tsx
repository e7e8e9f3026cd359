import { useCallback, useEffect, useRef, useState } from "react";
import { type DeskArticle, deskOf, reviewPiece, waitingPieces, writerOf } from "#common/paper/members-desk.ts";
import { Written } from "#common/paper/written.tsx";
import { LongField } from "#kit/form/fields.tsx";
import { toast } from "#kit/notices/toast.ts";
import { EMPTY, useDeskDraft, without } from "./draft.ts";

const UNREACHED = "The desk could not be reached.";

/** What members have sent, for those who may publish it. */
export function Queue() {
  const { draft, set } = useDeskDraft(EMPTY);
  const latest = useRef(draft);
  latest.current = draft;
  const [pieces, setPieces] = useState<readonly DeskArticle[]>();
  const [fault, setFault] = useState("");
  /** The piece whose decision is on its way. */
  const [busy, setBusy] = useState<number>();
  const load = useCallback(async () => {
    const came = await waitingPieces();
    if (came.ok) setPieces(came.answer);
    setFault(came.ok ? "" : (came.err ?? UNREACHED));
  }, []);
  useEffect(() => void load(), [load]);

  const decide = async (id: number, decision: "publish" | "return") => {
    setBusy(id);
    const came = await reviewPiece(id, decision, draft.notes[id] ?? "");
    setBusy(undefined);
    if (!came.ok) return toast(came.err ?? UNREACHED, 5000);
    toast(decision === "publish" ? "Published on the record." : "Returned to the writer.");
    setPieces((all) => all?.filter((piece) => piece.id !== id));
    // Meanwhile they have gone on writing about another piece.
    set({ notes: without(latest.current.notes, id) });
    await load();
  };
  return (
    <section className="queue">
      <h2>Editors · waiting for review</h2>
      {!pieces && !fault && <p className="soft">Loading…</p>}
      {fault && <p className="soft">{fault}</p>}
      {pieces?.length === 0 && <p className="soft">Nothing is waiting.</p>}
      {pieces?.map((piece) => (
        <article key={piece.id}>
          <h3>{piece.title}</h3>
          <p>
            {deskOf(piece)} desk · {writerOf(piece)}
          </p>
          <details>
            <summary>Read it</summary>
            <div className="story-body">
              <Written text={piece.body} />
            </div>
          </details>
          <LongField
            label="Note to the writer"
            rows={2}
            maxLength={500}
            placeholder="Note to the writer (needed to return it)"
            value={draft.notes[piece.id] ?? ""}
            onChange={({ target }) => set({ notes: { ...draft.notes, [piece.id]: target.value } })}
          />
          <p className="row">
            <button
              type="button"
              className="btn outline"
              disabled={busy === piece.id}
              onClick={() => void decide(piece.id, "publish")}
            >
              Publish
            </button>
            <button
              type="button"
              className="btn quiet"
              disabled={busy === piece.id}
              onClick={() => void decide(piece.id, "return")}
            >
              Return to writer
            </button>
          </p>
        </article>
      ))}
    </section>
  );
}
