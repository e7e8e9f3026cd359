import { lazily } from "#common/lazily.ts";
import { session } from "#common/members/ledger.ts";
import { openMembers } from "#common/members/open.ts";
import { greet, newsText, onNews } from "#common/members/shared-record.ts";
import { refuse } from "#kit/notices/refuse.ts";
import { toast } from "#kit/notices/toast.ts";
import { store } from "#kit/store/store.ts";
import { arrive } from "../crossing/arrival.ts";

// From the first question on that any part of the page asks in their name: its answer may end their session.
onNews((news) => toast(newsText(news), 6000));

/** Before anything of a member's may change. */
export const opened = lazily(() => openMembers({ store, client: "web-1" }));

/** Something for the record of whoever is here: when it can't be kept, it says why. */
export async function doDeed(deed: () => void): Promise<void> {
  await opened();
  try {
    deed();
  } catch (error) {
    refuse(error);
  }
}

/** Once on each page: what the phone has forgotten of them comes back, and what the server knows. */
export async function meet(): Promise<void> {
  if (await opened()) toast("Part of the record on this phone could not be read. It is kept aside, as it was.", 8000);
  await arrive();
  await greet();
  // Only members of the server have one.
  if (session()?.server) (await import("../frame/bell.tsx")).followBell();
}
