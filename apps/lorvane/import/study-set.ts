import { type FoundItem, readItem } from "../study/item.ts";

/** What a study set file calls itself. */
export const SET_FORMAT = "lorvane-set";

type Loose = Readonly<Record<string, unknown>>;
const isRecord = (value: unknown): value is Loose =>
  typeof value === "object" && value !== null && !Array.isArray(value);

/** The cards in a JSON text, and the notes that may come with them. Other programs write such lists in words of their own. */
export function readStudySet(text: string, otherwise: string): { title: string; text: string; items: FoundItem[] } {
  const set: unknown = JSON.parse(text.replace(/^\ufeff/, ""));
  const items = Array.isArray(set) ? set : isRecord(set) ? set.items : undefined;
  if (!Array.isArray(items)) throw new Error("This JSON file is not a study set");
  const told = isRecord(set) ? set : {};
  return {
    title: (typeof told.title === "string" && told.title.trim()) || otherwise,
    text: typeof told.text === "string" ? told.text : "",
    items: items
      .filter(isRecord)
      .flatMap((item) => readItem({ ...normal(item), id: "" }) ?? [])
      .map(bare),
  };
}

const asText = (...said: unknown[]): string => {
  const first = said.find((each) => each !== undefined && each !== null);
  return typeof first === "string" || typeof first === "number" ? String(first).trim() : "";
};

/** Of the right choice, told in its own words or by its letter. */
function placeOf(answer: string, choices: readonly string[]): number {
  const place = choices.indexOf(answer);
  const letter = /^[a-h]$/i.test(answer) ? answer.toLowerCase().charCodeAt(0) - 97 : 0;
  return place < 0 && letter < choices.length ? letter : Math.max(0, place);
}

function normal(item: Loose): Loose {
  const type = item.type ?? (item.choices ? "mcq" : item.term ? "term" : "qa");
  const topic = asText(item.topic);
  switch (type) {
    case "term":
      return { type, topic, term: asText(item.term, item.front), def: asText(item.def, item.definition, item.back) };
    case "mcq": {
      const choices = Array.isArray(item.choices) ? item.choices.map((choice) => asText(choice)) : [];
      return {
        type,
        topic,
        q: asText(item.q, item.question),
        choices,
        answer: typeof item.answer === "number" ? item.answer : placeOf(asText(item.answer), choices),
        explain: asText(item.explain, item.explanation),
      };
    }
    case "tf":
      return { type, topic, q: asText(item.q, item.statement), answer: /^t/i.test(String(item.answer)) };
    case "cloze":
      return { type, topic, text: asText(item.text), answer: asText(item.answer) };
    default:
      return {
        type: "qa",
        topic,
        q: asText(item.q, item.question, item.front),
        a: asText(item.a, item.answer, item.back),
      };
  }
}

const SHARED = ["type", "topic", "term", "def", "q", "a", "choices", "answer", "explain", "text"];

/** A card as a study set holds it: without its history. */
export const bare = (item: FoundItem): FoundItem =>
  Object.fromEntries(
    SHARED.flatMap((name) => (name in item ? [[name, item[name as keyof FoundItem]]] : [])),
  ) as FoundItem;
