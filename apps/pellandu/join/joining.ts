import { useEffect, useState } from "react";
import { session } from "#common/members/ledger.ts";
import { bringDraftsBack } from "#kit/form/kept-drafts.ts";
import { setUpKit } from "#kit/settings.ts";
import { announce } from "../crossing/sister.ts";
import type { Address } from "../site/addresses.ts";
import { goOn } from "./go-on.ts";

/** For a page on which people join: what they were typing when it ended is there again, and then they go on. */
export function useJoining(otherwise: Address) {
  const [isLeaving, setLeaving] = useState(false);
  useEffect(() => {
    setUpKit({ app: "pellandu", owner: () => session()?.handle ?? "" });
    void bringDraftsBack(
      "pellandu",
      () => undefined,
      () => {},
    );
  }, []);
  return {
    isLeaving,
    leave() {
      setLeaving(true);
      announce("in");
      void goOn(otherwise);
    },
  };
}
