import { Choice, Field, LongField } from "#kit/form/fields.tsx";
import { type FormFields, recordForm } from "#kit/form/record-form.tsx";
import { Refusal } from "#kit/form/refusal.ts";
import { Segments } from "#kit/parts/segments.tsx";
import { between, withoutNumber } from "../format/marks.ts";
import { keyOf } from "../format/parse.ts";
import { TYPE_LABELS, TYPES } from "../format/sides.ts";
import { changeItems } from "../guides/guides.ts";
import { type Content, type ItemType, newItem, type StudyItem } from "../study/item.ts";
import { study } from "../study/records.ts";
import "./items.css";

interface Draft {
  type: ItemType;
  term: string;
  def: string;
  q: string;
  a: string;
  isTrue: string;
  text: string;
  choices: readonly string[];
  /** The place of the right choice. */
  right: number;
  explain: string;
  topic: string;
}

/** What a new card begins with. */
type Given = Pick<StudyItem, "guideId" | "courseId"> & { term?: string; def?: string };

const ROWS = 5;

function draftOf(item: StudyItem | undefined, { term = "", def = "" }: Given): Draft {
  // A card whose type was changed still has the words of its former one.
  const own = { term, def, q: "", a: "", text: "", explain: "", topic: "", ...item } as Omit<Draft, "choices">;
  const choices = item?.type === "mcq" ? item.choices : [];
  return {
    type: item?.type ?? "term",
    term: own.term,
    def: own.def,
    q: own.q,
    a: own.a,
    text: own.text,
    explain: own.explain,
    topic: own.topic,
    isTrue: item?.type === "tf" && !item.answer ? "False" : "True",
    choices: [...choices, ...Array<string>(Math.max(0, ROWS - choices.length)).fill("")],
    right: item?.type === "mcq" ? item.answer : 0,
  };
}

function contentOf(draft: Draft): Content {
  const { type } = draft;
  const [q, a, term, def] = [draft.q.trim(), draft.a.trim(), draft.term.trim(), draft.def.trim()];
  const isEmpty = type === "cloze" ? !draft.text.trim() : !(type === "term" ? term || def : q);
  if (isEmpty) throw new Refusal("Fill in the item first.");
  if (type === "term") return { type, term, def };
  if (type === "qa") return { type, q, a };
  if (type === "tf") return { type, q, answer: draft.isTrue === "True" };
  if (type === "cloze") {
    const text = draft.text.trim();
    const [first] = between(text, "{{", "}}");
    if (!first?.inside.trim()) throw new Refusal("Wrap the hidden word in {{double braces}}.", "text");
    return { type, text, answer: withoutNumber(first.inside) };
  }
  const choices = draft.choices.map((choice) => choice.trim());
  if (!choices[draft.right]) throw new Refusal("Pick the correct choice.");
  const answer = choices.slice(0, draft.right).filter(Boolean).length;
  return { type, q, choices: choices.filter(Boolean), answer, explain: draft.explain.trim() };
}

const openForm = recordForm<StudyItem, Draft, Given>({
  name: "item",
  find: (id) => study.now().items.find((item) => item.id === id),
  draft: draftOf,
  title: (item) => (item ? "Edit study item" : "Add a study item"),
  add: "Save",
  className: "study-item-form",
  Fields: ItemFields,
  save(draft, item, given) {
    const change = { ...contentOf(draft), topic: draft.topic.trim(), manual: true };
    // The guide's text may still say what it said: by that the card is known again.
    const kept = item
      ? ({ ...item, ...change, origin: item.origin ?? keyOf(item), updated: Date.now() } as StudyItem)
      : newItem(change, given);
    changeItems(kept.guideId, (items) =>
      items.some(({ id }) => id === kept.id)
        ? items.map((each) => (each.id === kept.id ? kept : each))
        : [...items, kept],
    );
    return kept;
  },
});

/** Answers the stored card, or null. */
export const editItem = (item: StudyItem) => openForm(item, item);
export const addItem = (given: Given) => openForm(null, given);

function ItemFields({ draft, set, field }: FormFields<Draft, StudyItem>) {
  const { type } = draft;
  return (
    <>
      <Segments
        label="Type"
        options={TYPES.map((value) => ({ value, label: TYPE_LABELS[value] }))}
        value={type}
        onChange={(next) => set({ type: next })}
      />
      {type === "term" && (
        <>
          <Field label="Term" size="full" {...field("term")} />
          <LongField label="Definition" {...field("def")} />
        </>
      )}
      {type === "cloze" && (
        <LongField label="Sentence — wrap the hidden part in {{double braces}}" {...field("text")} />
      )}
      {type !== "term" && type !== "cloze" && (
        <LongField label={type === "tf" ? "Statement" : "Question"} rows={2} {...field("q")} />
      )}
      {type === "qa" && <LongField label="Answer" {...field("a")} />}
      {type === "tf" && <Choice label="Answer" options={["True", "False"]} {...field("isTrue")} />}
      {type === "mcq" && (
        <>
          <fieldset className="choices">
            <legend>Choices, with the right one marked</legend>
            {draft.choices.map((choice, at) => {
              const letter = String.fromCharCode(65 + at);
              return (
                // biome-ignore lint/suspicious/noArrayIndexKey: a choice is its place
                <div key={at}>
                  <label>
                    <input
                      type="radio"
                      name="right"
                      aria-label={`${letter} is right`}
                      checked={draft.right === at}
                      onChange={() => set({ right: at })}
                    />
                  </label>
                  <input
                    className="input"
                    placeholder={`Choice ${letter}`}
                    aria-label={`Choice ${letter}`}
                    autoComplete="off"
                    value={choice}
                    onChange={({ target }) => set({ choices: draft.choices.with(at, target.value) })}
                  />
                </div>
              );
            })}
          </fieldset>
          <Field label="Explanation (optional)" size="full" {...field("explain")} />
        </>
      )}
      <Field label="Topic (optional)" size="full" {...field("topic")} />
    </>
  );
}
