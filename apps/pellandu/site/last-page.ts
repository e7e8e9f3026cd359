import { lastPageOf } from "#common/members/last-page.ts";

/** The page that somebody was on, and how far down. */
export const lastPage = lastPageOf("pellandu");

export function keepLastPage(): void {
  // The link of a letter holds the key to an account, and works once.
  if (new URLSearchParams(location.search).has("t")) return;
  lastPage.follow(() => {
    // Whoever has just joined there doesn't go on joining.
    if (document.querySelector("[data-signed-in] .joining")) return null;
    const { pathname, search } = location;
    // Not its heading, which may greet somebody by name.
    const [title = ""] = document.title.split(/ [|·] /);
    return { path: pathname + search, title, read: scrollY };
  });
}
