import { useSyncExternalStore } from "react";
import type { LearnerRecord } from "./learner.ts";
import { learner, session } from "./ledger.ts";
import type { Member } from "./member.ts";
import { onRecords } from "./records.ts";
import { isOnline, onOnline } from "./server.ts";

/** What a page that was drawn beforehand knows of anybody. */
const nobody = () => null;

/** Whoever is signed in: the screen is drawn again when something of theirs changes, here or in another window. */
export const useMember = (): Member | null => useSyncExternalStore(onRecords, session, nobody);

export const useLearner = (): LearnerRecord | null => useSyncExternalStore(onRecords, learner, nobody);

/** Whether the community's server has answered last time; null before it was asked. */
export const useOnline = (): boolean | null => useSyncExternalStore(onOnline, isOnline, nobody);
