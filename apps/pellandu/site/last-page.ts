import { lastPageOf } from "#common/members/last-page.ts";

/** The page that somebody was on, and how far down. */
export const lastPage = lastPageOf("pellandu");

export const keepLastPage = (): void =>
  lastPage.follow(() => {
    const { pathname, search } = location;
    // The link of a letter holds the key to an account.
    if (new URLSearchParams(search).has("t")) return undefined;
    // Not its heading, which may greet somebody by name.
    const [title = ""] = document.title.split(/ [|·] /);
    return { path: pathname + search, title, read: scrollY };
  });
