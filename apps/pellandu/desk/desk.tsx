import { type ReactNode, useEffect, useRef, useState } from "react";
import type { Member } from "#common/members/member.ts";
import { SITE } from "#common/members/server.ts";
import { rankName } from "#common/members/standing.ts";
import { useMember, useOnline } from "#common/members/use-member.ts";
import { withdrawPiece } from "#common/paper/members-desk.ts";
import { toast } from "#kit/notices/toast.ts";
import { hrefOf } from "../site/addresses.ts";
import { Door } from "../site/door.tsx";
import { bringTypedBack } from "../site/kept-forms.ts";
import { living } from "../site/living.tsx";
import { opened } from "../site/member.ts";
import { EMPTY, isSettled, NEW, takenUp, useDeskDraft } from "./draft.ts";
import { OwnPieces } from "./own-pieces.tsx";
import { Queue } from "./queue.tsx";
import { useOwnDesk } from "./use-own-desk.ts";
import { Writing } from "./writing.tsx";

/** Members write, editors read; both on one page. */
export const Desk = living("desk/desk.tsx", () => {
  const member = useMember();
  const isOnline = useOnline();
  const handle = member?.handle;
  const [isReady, setReady] = useState(false);
  /** Somebody whose session has ended in the midst of it. */
  const wasHere = useRef(false);
  wasHere.current ||= Boolean(member);
  // biome-ignore lint/correctness/useExhaustiveDependencies: of two members each finds what they were typing
  useEffect(() => {
    let isHere = true;
    setReady(false);
    void Promise.all([bringTypedBack(), opened()]).finally(() => isHere && setReady(true));
    return () => {
      isHere = false;
    };
  }, [handle]);
  if (!isReady) return <Opening />;
  if (member) return <MembersDesk key={handle} member={member} />;
  // Nobody joins for the sake of a desk that isn't there.
  return isOnline === false && !wasHere.current ? <NoServer /> : <Visitor wasHere={wasHere.current} />;
});

const Opening = () => (
  <p className="desk-notice soft" aria-live="polite">
    Opening the desk…
  </p>
);

const Notice = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className="desk-notice">
    <p className="label">The members’ desk</p>
    <h1 className="title">{title}</h1>
    {children}
  </section>
);

const SignIn = () => (
  <a className="btn primary" href={hrefOf("login.html", "?next=desk.html")}>
    Sign in →
  </a>
);

const ToStories = () => <Door to="paper.html">Read the stories that are here →</Door>;

const NoServer = () => (
  <Notice title="The desk opens with the server record.">
    <p>
      Writing for the paper needs the shared server record, so editors can read what members send. It{" "}
      {SITE ? "can’t be reached just now" : "is not switched on here yet"}.
    </p>
    <ToStories />
  </Notice>
);

const Visitor = ({ wasHere }: { wasHere: boolean }) => (
  <Notice title="Write for the paper.">
    {wasHere && (
      <p className="desk-line">What you were writing is kept on this phone. It is there again when you sign in.</p>
    )}
    <p>
      Members from Navigator up write pieces for The Osmera Pellandu. The editors read every one; what they publish goes
      on the record with your name, and earns <b>+1 $VO</b>.
    </p>
    <SignIn />
    <ToStories />
  </Notice>
);

function MembersDesk({ member }: { member: Member }) {
  const { reply, reload, put } = useOwnDesk(member.handle);
  const { draft, set, isTyped, forget } = useDeskDraft(EMPTY);
  const isEmpty = isTyped && isSettled(draft);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once all of it has arrived
  useEffect(() => {
    if (isEmpty) forget();
  }, [isEmpty]);
  const hasTyped = Object.keys(draft.texts).length > 0;
  const desk = reply?.ok ? reply.answer : undefined;
  const refusal = reply?.ok === false ? reply : undefined;

  if (!desk && !member.server && !hasTyped && !refusal) return <Opening />;
  if (refusal?.isVisitor && !hasTyped)
    return (
      <Notice title="Sign in with your server account.">
        <p>
          This browser holds a local record only. The desk needs the account you made on the live site. Sign out of the
          local record first: it stays on this phone.
        </p>
        <SignIn />
        <ToStories />
      </Notice>
    );
  if (refusal?.offline && !member.server && !hasTyped) return <NoServer />;
  if (refusal && !refusal.offline && !hasTyped)
    return (
      <Notice title="The desk is closed just now.">
        <p>{refusal.err ?? "The desk could not be reached."}</p>
        <ToStories />
      </Notice>
    );

  const rank = desk?.rank ?? member.rank;
  const withdraw = async (id: number) => {
    const came = await withdrawPiece(id);
    if (!came.ok) toast(came.err ?? "The desk could not be reached. The piece is still with the editors.");
    await reload();
  };
  const edit = (open: number) => {
    set(open < NEW ? { open: NEW, texts: takenUp(draft.texts, open) } : { open });
    scrollTo({ top: 0 });
  };
  return (
    <div className="desk">
      <header>
        <p className="label">The members’ desk</p>
        <h1 className="title">Write for the paper</h1>
        <p className="soft">
          Members write. Editors read every piece. What they publish goes on the record with your name and earns{" "}
          <b>+1 $VO</b>, the coin of Voice.
        </p>
        {refusal && (
          <p className="desk-line" role="status">
            {refusal.isVisitor
              ? "The desk needs the account you made on the live site. "
              : "The desk can’t be reached just now. "}
            What you write is kept on this phone.{" "}
            <button type="button" className="btn outline" onClick={() => void reload()}>
              Try again
            </button>
          </p>
        )}
      </header>
      {rank >= 1 || hasTyped ? (
        <Writing desk={desk} reload={reload} put={put} />
      ) : (
        <section className="card">
          <h2>Writing opens at Navigator.</h2>
          <p>You are {rankName(rank)}. Seal your first course in the Lorvane to rise.</p>
          <Door to="university.html">Ascend through the Lorvane →</Door>
        </section>
      )}
      <aside aria-label="On the desk">
        <OwnPieces
          articles={desk?.articles}
          open={draft.open}
          typed={draft.texts}
          isUnheard={draft.unheard !== null}
          onEdit={edit}
          onWithdraw={withdraw}
          isWaiting={!reply}
        />
        {desk?.isEditor && <Queue />}
      </aside>
    </div>
  );
}
