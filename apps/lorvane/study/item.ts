import * as v from "valibot";
import { uid } from "#common/ids.ts";

/** What a card asks and answers, by its type. */
export type Content =
  | { readonly type: "term"; readonly term: string; readonly def: string }
  | { readonly type: "qa"; readonly q: string; readonly a: string }
  | {
      readonly type: "mcq";
      readonly q: string;
      readonly choices: readonly string[];
      /** The place of the right one. */
      readonly answer: number;
      readonly explain: string;
    }
  | { readonly type: "tf"; readonly q: string; readonly answer: boolean }
  /** The hidden words stand in the text, in double braces. */
  | { readonly type: "cloze"; readonly text: string; readonly answer: string };

export type ItemType = Content["type"];

/** As it is read out of a text. */
export type FoundItem = Content & {
  /** The heading it stands under. */
  readonly topic: string;
  /** Guessed from plain prose. */
  readonly auto?: boolean;
  /** Written or corrected by hand: its text is the person's own. */
  readonly manual?: boolean;
};

/** One question or card, and how well it is known. */
export type StudyItem = FoundItem & {
  readonly id: string;
  readonly guideId: string;
  readonly courseId: string | null;
  /** What a corrected card was called in the guide's text, where it still stands so. */
  readonly origin?: string;
  readonly created: number;
  readonly updated?: number;
  /** Its Leitner box, 0 to 7. */
  readonly box: number;
  readonly seen: number;
  readonly correct: number;
  readonly wrong: number;
  /** None for a card that nobody has seen yet. */
  readonly due?: number;
  readonly last?: number;
  /** When it was new, and practiced for the first time. */
  readonly first?: number;
  readonly suspended?: boolean;
};

const text = v.optional(v.fallback(v.string(), ""), "");
const count = v.optional(v.fallback(v.number(), 0), 0);
const maybe = <T>(schema: v.GenericSchema<T>) => v.optional(v.fallback(v.nullish(schema), undefined));
const common = {
  id: v.string(),
  guideId: text,
  courseId: v.optional(v.fallback(v.nullable(v.string()), null), null),
  topic: text,
  created: count,
  seen: count,
  correct: count,
  wrong: count,
  box: v.optional(v.fallback(v.pipe(v.number(), v.integer(), v.minValue(0), v.maxValue(7)), 0), 0),
  due: maybe(v.number()),
  last: maybe(v.number()),
  first: maybe(v.number()),
};

const Stored = v.variant("type", [
  v.looseObject({ ...common, type: v.literal("term"), term: text, def: text }),
  v.looseObject({ ...common, type: v.literal("qa"), q: text, a: text }),
  v.looseObject({
    ...common,
    type: v.literal("mcq"),
    q: text,
    choices: v.optional(v.fallback(v.array(v.string()), []), []),
    answer: count,
    explain: text,
  }),
  v.looseObject({
    ...common,
    type: v.literal("tf"),
    q: text,
    answer: v.optional(v.fallback(v.boolean(), false), false),
  }),
  v.looseObject({ ...common, type: v.literal("cloze"), text, answer: text }),
]);

export function readItem(stored: unknown): StudyItem | undefined {
  const read = v.safeParse(Stored, stored);
  return read.success ? (read.output as StudyItem) : undefined;
}

/** A card that nobody has seen yet. */
export const newItem = (item: FoundItem, of: Pick<StudyItem, "guideId" | "courseId">): StudyItem => ({
  ...item,
  id: uid(),
  ...of,
  box: 0,
  seen: 0,
  correct: 0,
  wrong: 0,
  created: Date.now(),
});

/** Of one card that was changed in two windows each change stays, and each review counts. */
export function mergeItems(base: StudyItem, here: StudyItem, there: StudyItem): StudyItem {
  const changed = Object.entries(here).filter(([name, value]) => value !== base[name as keyof StudyItem]);
  const sum = (name: "seen" | "correct" | "wrong") => there[name] + here[name] - base[name];
  const counts = { seen: sum("seen"), correct: sum("correct"), wrong: sum("wrong") };
  return { ...there, ...Object.fromEntries(changed), ...counts } as StudyItem;
}
