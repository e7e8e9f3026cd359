import * as v from "valibot";
import { remembered } from "../remembered.ts";
import { handleNow } from "./records.ts";

const Page = v.nullable(
  v.object({
    path: v.pipe(v.string(), v.regex(/^\/(?!\/)/)),
    title: v.string(),
    /** How far down. */
    read: v.optional(v.number(), 0),
    /** Whose it was: a handle, and nothing for a visitor. */
    owner: v.optional(v.string(), ""),
  }),
);
export type LastPage = v.InferOutput<typeof Page>;

export const ownerNow = (): string => handleNow() ?? "";

/** Where somebody was in an application, for its next start. Whoever else opens the phone then is not told. */
export function lastPageOf(app: string) {
  const kept = remembered<LastPage>(`${app}:last-page`, Page, null);
  return {
    read(): LastPage {
      const last = kept.read();
      return last?.owner === ownerNow() ? last : null;
    },
    /** The phone ends a page that waits in the background without a word more. `undefined` leaves what is kept. */
    follow(where: () => v.InferInput<typeof Page> | undefined): void {
      // Whoever has opened the page may sign out on it.
      const owner = ownerNow();
      const keep = () => {
        const page = where();
        if (page !== undefined) kept.write(page && { read: 0, owner, ...page });
      };
      addEventListener("pagehide", keep);
      document.addEventListener("visibilitychange", () => document.hidden && keep());
    },
  };
}
