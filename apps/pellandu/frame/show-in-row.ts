/** Of a row that moves sideways a phone shows three: the one that counts comes into view, and the page stays. */
export function showInRow(choice: HTMLElement): void {
  const row = choice.parentElement!;
  const [from, to] = [row.getBoundingClientRect(), choice.getBoundingClientRect()];
  if (to.left < from.left || to.right > from.right) row.scrollLeft += to.left - from.left - (from.width - to.width) / 2;
}
