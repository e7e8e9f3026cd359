import { useCallback, useEffect, useRef, useState } from "react";
import { type DeskArticle, type FromDesk, type OwnDesk, ownDesk } from "#common/paper/members-desk.ts";

/** What the desk has of whoever is signed in. Nothing until it has answered. */
export function useOwnDesk(handle: string | undefined) {
  const [reply, setReply] = useState<FromDesk<OwnDesk>>();
  const asked = useRef(0);
  const reload = useCallback(async () => {
    const turn = ++asked.current;
    const came = await ownDesk();
    if (turn !== asked.current) return came;
    // A dead network takes nothing from the screen that was there.
    setReply((before) => (!came.ok && came.offline && before?.ok ? before : came));
    return came;
  }, []);
  useEffect(() => {
    setReply(undefined);
    if (handle !== undefined) void reload();
    return () => void asked.current++;
  }, [handle, reload]);
  /** It has answered with this piece, and the whole list is still on its way. */
  const put = (article: DeskArticle) =>
    setReply((before) => {
      if (!before?.ok) return before;
      const { articles } = before.answer;
      const others = articles.filter(({ id }) => id !== article.id);
      return { ok: true, answer: { ...before.answer, articles: [article, ...others] } };
    });
  return { reply, reload, put };
}
