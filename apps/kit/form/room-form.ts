import { type ChangeEvent, useEffect } from "react";
import { create } from "zustand";
import { kitSettings } from "../settings.ts";
import { type DraftKeeper, keepDraft, onDraftBack } from "./kept-drafts.ts";

type Named<Draft, Value> = { [Key in keyof Draft]: Draft[Key] extends Value ? Key : never }[keyof Draft] & string;

interface Settings<Draft> {
  /** Its own among the application's forms: what is typed is kept under it. */
  name: string;
  /** Fields that are never stored, such as a password. */
  secret?: readonly (keyof Draft)[];
  /** What was typed in two windows, as one. Without it the other one comes back when this one is sent. */
  join?: (one: Partial<Draft>, other: Partial<Draft>) => Partial<Draft>;
}

/**
 * For a form that is a room of its own instead of a dialog. What is typed outlives the room and the page, until it is
 * sent or given up, and comes back only to whoever has typed it. Answers the hook that such a room calls with the draft
 * as it is before anybody typed.
 */
export function roomForm<Draft extends object>({ name, secret = [], join }: Settings<Draft>) {
  interface Typed {
    readonly draft: Partial<Draft>;
    /** It was typed before the page ended. */
    readonly isBack: boolean;
  }
  const NOTHING: Typed = { draft: {}, isBack: false };
  const useAll = create<{ readonly [owner: string]: Typed }>()(() => ({}));
  const keepers = new Map<string, DraftKeeper>();
  const ownerNow = () => `@${kitSettings.owner?.() ?? ""}`;

  const keep = (owner: string) => {
    const { draft } = useAll.getState()[owner] ?? NOTHING;
    const told = Object.entries(draft).filter(([key]) => !secret.includes(key as keyof Draft));
    if (!told.length) return;
    const keeper = keepers.get(owner) ?? keepDraft();
    keepers.set(owner, keeper);
    keeper.keep({ form: name, given: {}, draft: Object.fromEntries(told) });
  };
  onDraftBack(name, ({ draft }, key) => {
    const here = useAll.getState()[ownerNow()]?.draft ?? {};
    if (join && Object.keys(here).length) {
      useAll.setState({ [ownerNow()]: { draft: join(here, draft), isBack: true } });
      keep(ownerNow());
      keepDraft(key).forget();
      return;
    }
    keepers.set(ownerNow(), keepDraft(key));
    useAll.setState({ [ownerNow()]: { draft, isBack: true } });
    // From now on it is open here, and no other window opens it too.
    keep(ownerNow());
  });

  // biome-ignore lint/correctness/noComponentHookFactories: made once for each form, outside any drawing
  return function useRoomForm(opened: Draft) {
    const owner = ownerNow();
    const { draft: typed, isBack } = useAll((all) => all[owner]) ?? NOTHING;
    const draft = { ...opened, ...typed };
    // Somebody who has left the room is not led back to it at the next start.
    useEffect(() => () => keep(owner), [owner]);

    const set = (change: Partial<Draft>) => {
      useAll.setState((all) => ({
        [owner]: { ...(all[owner] ?? NOTHING), draft: { ...all[owner]?.draft, ...change } },
      }));
      keep(owner);
    };
    return {
      draft,
      set,
      isBack,
      /** Something differs from what is stored, or was typed and taken back. */
      isTyped: Object.keys(typed).length > 0,
      /** `<Field label="Name" {...field("name")} />` */
      field: <Key extends Named<Draft, string>>(key: Key) => ({
        name: key,
        value: draft[key],
        onChange: ({ target }: ChangeEvent<{ value: string }>) => set({ [key]: target.value } as Partial<Draft>),
      }),
      /** `<Tick label="Closed" {...tick("closed")} />` */
      tick: (key: Named<Draft, boolean>) => ({
        name: key,
        checked: draft[key] as boolean,
        onChange: ({ target }: ChangeEvent<HTMLInputElement>) => set({ [key]: target.checked } as Partial<Draft>),
      }),
      /** It was sent, or given up. */
      forget() {
        keepers.get(owner)?.forget();
        keepers.delete(owner);
        useAll.setState({ [owner]: NOTHING });
      },
    };
  };
}
