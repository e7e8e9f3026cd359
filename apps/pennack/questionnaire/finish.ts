import { counted } from "#common/counted.ts";
import { messageOf } from "#common/message-of.ts";
import { refuse } from "#kit/notices/refuse.ts";
import { toast } from "#kit/notices/toast.ts";
import { sync, WAITING } from "../bank/run.ts";
import { connect, setSync, syncState } from "../bank/state.ts";
import { look } from "../bank/sync.ts";
import { askWhich, UNDECIDED } from "../bank/which-account.tsx";
import { home } from "../frame/places.ts";
import { plainColors } from "../goals/edit-goal.tsx";
import { importStatement } from "../import/import-statement.ts";
import { books } from "../ledger/books.ts";
import { setSettings } from "../ledger/collections.ts";
import type { SetupAnswers } from "./answers.ts";
import { createBooks } from "./create-books.ts";
import { isUndecided } from "./same-account.ts";
import { answer, claimedLink, forgetAnswers, useSetup } from "./state.ts";

/** Makes the books, and goes on to what was to be brought into them. */
export async function finish(): Promise<void> {
  await readLate();
  const { answers, isBegun } = useSetup.getState();
  // While the bank was asked, somebody skipped the setup, or pressed again and has the books.
  if (!isBegun) return;
  if (isUndecided(answers)) {
    refuse(new Error(UNDECIDED));
    document.querySelector<HTMLElement>(".room.setup select:has(> [value=''])")?.focus();
    return;
  }
  try {
    const { accounts, bills, goals, linked } = createBooks(answers, plainColors());
    toast(
      `Your books are ready — ${counted(accounts, "account")}, ${bills} bills & paychecks, ${counted(goals, "goal")}`,
      5000,
    );
    setSync({ map: { ...syncState(books()).map, ...linked } });
  } catch (error) {
    refuse(error);
    return;
  }
  forgetAnswers();
  home();
  await bringIn(answers);
}

/** A bank that could not be read when it was connected: typed accounts may be among its own. */
async function readLate(): Promise<void> {
  const { isConnected, found } = useSetup.getState().answers;
  if (!isConnected || found) return;
  try {
    const link = await claimedLink.read();
    if (link) answer({ found: await look(link) });
  } catch {
    // The first sync asks then, whenever the bank answers.
  }
}

/** The books stand, whatever becomes of this. */
async function bringIn({ statement }: SetupAnswers): Promise<void> {
  try {
    if (await takeLink()) {
      const { added, accounts, waiting } = await sync(askWhich);
      toast(
        waiting ? WAITING : `Bank sync: ${counted(added, "transaction")} from ${counted(accounts, "account")}`,
        6000,
      );
    }
  } catch (error) {
    toast(`Bank sync: ${messageOf(error)}`, 6000);
  }
  if (statement) await importStatement(undefined, statement);
}

/** From here on the bank's link is that of the books. */
async function takeLink(): Promise<boolean> {
  const link = await claimedLink.read();
  if (!link) return false;
  await connect(link);
  await claimedLink.forget();
  return true;
}

/** No questions, then. A bank that was connected stays connected. */
export async function skipSetup(): Promise<void> {
  setSettings({ setup: true });
  forgetAnswers();
  home();
  await takeLink().catch(refuse);
}
