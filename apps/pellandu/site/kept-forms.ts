import { session } from "#common/members/ledger.ts";
import { bringDraftsBack } from "#kit/form/kept-drafts.ts";
import { setUpKit } from "#kit/settings.ts";

/** What whoever is signed in was typing when their page ended is there again. */
export function bringTypedBack(): Promise<void> {
  setUpKit({ app: "pellandu", owner: () => session()?.handle ?? "" });
  return bringDraftsBack(
    "pellandu",
    () => undefined,
    () => {},
  );
}
