import { useEffect, useState } from "react";
import { announce } from "../crossing/sister.ts";
import type { Address } from "../site/addresses.ts";
import { bringTypedBack } from "../site/kept-forms.ts";
import { goOn } from "./go-on.ts";

/** For a page on which people join: what they were typing when it ended is there again, and then they go on. */
export function useJoining(otherwise: Address) {
  const [isLeaving, setLeaving] = useState(false);
  useEffect(() => {
    void bringTypedBack();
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
