import * as v from "valibot";
import { remembered } from "#common/remembered.ts";

const Page = v.nullable(
  v.object({ path: v.pipe(v.string(), v.regex(/^\/(?!\/)/)), title: v.string(), read: v.number() }),
);

/** The page that somebody was on, and how far down. */
export const lastPage = remembered("pellandu:last-page", Page, null);

/** The phone ends a page that waits in the background without a word more. */
export function keepLastPage(): void {
  // The link of a letter holds the key to an account, and works once.
  if (new URLSearchParams(location.search).has("t")) return;
  const keep = () => {
    // Whoever has just joined there doesn't go on joining.
    if (document.querySelector("[data-signed-in] .joining")) return void lastPage.write(null);
    // Not its heading, which may greet somebody by name: another person may open the phone next.
    const { pathname, search } = location;
    const [title = ""] = document.title.split(/ [|·] /);
    lastPage.write({ path: pathname + search, title, read: scrollY });
  };
  addEventListener("pagehide", keep);
  document.addEventListener("visibilitychange", () => document.hidden && keep());
}
