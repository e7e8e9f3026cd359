/** A text up to here is edited as a whole. */
const WHOLE = 12_000;
/** Longer ones in stretches of about this many letters: with 400 pages in one field each key takes 185 ms on a phone. */
const STRETCH = 5000;

/** A long text in stretches that join to the whole with a line end between them. Each begins with a paragraph. */
export function stretchesOf(text: string): string[] {
  if (text.length <= WHOLE) return [text];
  const stretches: string[] = [];
  for (let from = 0; from <= text.length; ) {
    const paragraph = text.indexOf("\n\n", from + STRETCH);
    const line = text.indexOf("\n", from + 2 * STRETCH);
    const ends = [paragraph + 1, line].filter((end) => end > 0);
    const end = text.length - from < 2 * STRETCH || !ends.length ? text.length : Math.min(...ends);
    stretches.push(text.slice(from, end));
    from = end + 1;
  }
  return stretches;
}
