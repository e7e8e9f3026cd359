import { clozePieces, itemBack } from "../format/sides.ts";
import type { FoundItem } from "../study/item.ts";
import "./items.css";

/** What a card asks and answers, in a list. */
export function ShortItem({ item }: { item: FoundItem }) {
  if (item.type === "cloze")
    return (
      <p className="short-item">
        <Cloze text={item.text} />
      </p>
    );
  return (
    <div className="short-item">
      <b>{item.type === "term" ? item.term : item.q}</b>
      {item.type === "mcq" ? <Choices {...item} /> : <p>{itemBack(item)}</p>}
    </div>
  );
}

/** A sentence with its hidden words in view. */
export const Cloze = ({ text }: { text: string }) =>
  clozePieces(text).map(({ text: piece, isHidden }, at) =>
    // biome-ignore lint/suspicious/noArrayIndexKey: pieces of one sentence
    isHidden ? <strong key={at}>{piece}</strong> : piece,
  );

const Choices = ({ choices, answer }: { choices: readonly string[]; answer: number }) => (
  <p>
    {choices.map((choice, at) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: two choices may say the same
      <span key={at}>
        {at > 0 && " · "}
        {at === answer ? <strong className="right">✓ {choice}</strong> : choice}
      </span>
    ))}
  </p>
);
