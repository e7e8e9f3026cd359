import type { Entry } from "./shelf.ts";

/** Two screens of a large window. */
const STEP = 24;

/** The stories on the page. Some are drawn at first and more whenever the end comes near: 2,000 cost what 75 do. */
export class Grid {
  readonly #element: HTMLElement;
  #entries: readonly Entry[];
  #drawn: number;
  readonly #end = document.createElement("div");
  readonly #watch = new IntersectionObserver(([seen]) => seen!.isIntersecting && this.#drawMore(), {
    // Without a root of its own, a page in a frame has no margin. A flick may have passed the end.
    root: document,
    rootMargin: "1000000px 0px 1600px 0px",
  });

  /** With what the page was drawn with. */
  constructor(element: HTMLElement, entries: readonly Entry[]) {
    this.#element = element;
    this.#entries = entries;
    this.#drawn = entries.length;
    element.after(this.#end);
  }

  /** From its beginning. */
  show(entries: readonly Entry[]): void {
    this.#entries = entries;
    this.#drawn = 0;
    this.#element.replaceChildren();
    this.#drawMore();
  }

  /** Something has come or gone while somebody reads here: what they look at stays where it is. */
  update(entries: readonly Entry[]): void {
    const focused = document.activeElement;
    const seen = [...this.#element.children].find((card) => card.getBoundingClientRect().bottom > 0);
    const top = seen?.getBoundingClientRect().top ?? 0;
    const far = seen && entries.findIndex(({ card }) => card() === seen);
    this.show(entries);
    if (!seen || far === undefined || far < 0) return;
    while (this.#drawn <= far) this.#drawMore();
    if (focused instanceof HTMLElement && this.#element.contains(focused)) focused.focus({ preventScroll: true });
    scrollBy({ top: seen.getBoundingClientRect().top - top, behavior: "instant" });
  }

  /** To a line that was left before. */
  scrollTo(top: number): void {
    while (
      this.#drawn < this.#entries.length &&
      this.#element.getBoundingClientRect().bottom + scrollY < top + innerHeight
    )
      this.#drawMore();
    scrollTo({ top, behavior: "instant" });
  }

  #drawMore() {
    const cards = this.#entries.slice(this.#drawn, this.#drawn + STEP).map(({ card }) => card());
    for (const card of cards) card.hidden = false;
    this.#element.append(...cards);
    this.#drawn += cards.length;
    // It tells only what changes: a page that is still short is asked again.
    this.#watch.unobserve(this.#end);
    if (this.#drawn < this.#entries.length) this.#watch.observe(this.#end);
  }
}
