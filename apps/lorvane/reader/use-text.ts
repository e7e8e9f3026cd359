import { useEffect, useRef, useState } from "react";
import { knownText, textOf, writeText } from "../guides/texts.ts";
import type { Guide } from "../study/records.ts";
import { stretchesOf } from "./stretches.ts";

/** A guide's text in stretches, and the way to change one of them. Another window's changes arrive too. */
export function useText(guide: Guide): [readonly string[] | undefined, (at: number, text: string) => void] {
  const [known] = useState(() => knownText(guide)?.text);
  const [stretches, setStretches] = useState(() => (known === undefined ? undefined : stretchesOf(known)));
  const shown = useRef(known);
  /** What stands around the stretch that is being written in: joined once, not at each key. */
  const around = useRef<{ at: number; before: string; after: string }>(undefined);
  const latest = useRef({ guide, stretches });
  latest.current = { guide, stretches };

  const [failure, setFailure] = useState<{ reason: unknown }>();
  if (failure) throw failure.reason;

  // biome-ignore lint/correctness/useExhaustiveDependencies: read anew when its text is another one, not its row
  useEffect(() => {
    let isLate = false;
    textOf(guide).then(
      ({ text }) => {
        if (isLate || text === shown.current) return;
        shown.current = text;
        around.current = undefined;
        setStretches(stretchesOf(text));
      },
      (reason: unknown) => isLate || setFailure({ reason }),
    );
    return () => {
      isLate = true;
    };
  }, [guide.id, guide.written]);

  const change = (at: number, text: string) => {
    const next = latest.current.stretches!.with(at, text);
    latest.current.stretches = next;
    if (around.current?.at !== at) {
      const [before, after] = [next.slice(0, at), next.slice(at + 1)];
      around.current = {
        at,
        before: before.map((part) => `${part}\n`).join(""),
        after: after.map((part) => `\n${part}`).join(""),
      };
    }
    shown.current = around.current.before + text + around.current.after;
    setStretches(next);
    writeText(latest.current.guide, shown.current);
  };
  return [stretches, change];
}
