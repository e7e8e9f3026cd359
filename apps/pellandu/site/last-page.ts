import * as v from "valibot";
import { remembered } from "#common/remembered.ts";

const Page = v.nullable(
  v.object({ path: v.pipe(v.string(), v.regex(/^\/(?!\/)/)), title: v.string(), read: v.number() }),
);

/** The page that somebody was on, and how far down. */
export const lastPage = remembered("pellandu:last-page", Page, null);

/** The phone ends a page that waits in the background without a word more. */
export function keepLastPage(): void {
  const keep = () => {
    const { pathname, search } = location;
    // The link of a letter holds the key to an account.
    if (new URLSearchParams(search).has("t")) return;
    // Not its heading, which may greet somebody by name: another person may open the phone next.
    const [title = ""] = document.title.split(/ [|·] /);
    lastPage.write({ path: pathname + search, title, read: scrollY });
  };
  addEventListener("pagehide", keep);
  document.addEventListener("visibilitychange", () => document.hidden && keep());
}
