import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { OSMERA_STORIES } from "#content/stories/edition.ts";
import { enliven } from "./blocks.ts";
import { followMarks } from "./source-marks.ts";
import "./story-body.css";

/** A story with all four kinds of blocks, as its page shows it. */
function open() {
  const story = OSMERA_STORIES.find(({ body }) => body.includes("ix-factcheck"))!;
  document.body.innerHTML = `<article><div class="story-body">${story.body}</div><div style="height: 2000px"></div><ol><li id="src-1">Source</li><li id="src-2">Another</li></ol></article>`;
  const body = document.querySelector<HTMLElement>(".story-body")!;
  enliven(body);
  return body;
}

const isSeen = (element: Element) => element.checkVisibility();

test("by keys alone: cards turn over and back, a claim is judged once, a quiz has one try", async () => {
  const body = open();
  const card = body.querySelector<HTMLElement>(".ix-card")!;
  const answer = card.querySelector(".ix-back")!;
  card.focus();
  const read = scrollY;
  await userEvent.keyboard(" ");
  expect([isSeen(answer), card.ariaExpanded, scrollY]).toEqual([true, "true", read]);
  await userEvent.keyboard("{Enter}");
  expect([isSeen(answer), card.ariaExpanded]).toEqual([false, "false"]);

  await userEvent.keyboard("{Tab}");
  expect(document.activeElement).toHaveTextContent("Fact or legend? Reveal");
  await userEvent.keyboard("{Enter}");
  const verdict = body.querySelector(".ix-verdict")!;
  expect(isSeen(verdict)).toBe(true);
  expect(document.activeElement).toBe(verdict);

  const choices = [...body.querySelectorAll<HTMLButtonElement>(".ix-quiz button")];
  const isRight = (choice: Element) => choice.closest("li")!.dataset.correct === "1";
  const why = body.querySelector(".ix-explain")!;
  const before = why.textContent;
  const wrong = choices.find((choice) => !isRight(choice))!;
  for (let at = 0; at <= choices.indexOf(wrong); at++) await userEvent.keyboard("{Tab}");
  await userEvent.keyboard("{Enter}");
  expect(choices.map(({ disabled, className }) => [disabled, className])).toEqual(
    choices.map((choice) => [true, isRight(choice) ? "right" : choice === wrong ? "wrong" : ""]),
  );
  for (const choice of choices) choice.click();
  expect(why.textContent).toBe(`Not quite. ${before}`);
});

test("a block keeps its size when it comes to life, and a thumb hits a source mark", () => {
  const body = open();
  const alive = body.querySelector(".ix-quiz")!.getBoundingClientRect().height;
  for (const choice of body.querySelectorAll(".ix-quiz button")) choice.replaceWith(...choice.childNodes);
  expect(Math.abs(body.querySelector(".ix-quiz")!.getBoundingClientRect().height - alive)).toBeLessThan(1);

  const mark = body.querySelector(".src-ref")!;
  mark.scrollIntoView({ block: "center" });
  const { left, top, width, height } = mark.getBoundingClientRect();
  const [x, y] = [left + width / 2, top + height / 2];
  for (const [aside, below] of [
    [-20, 0],
    [20, 0],
    [0, -20],
    [0, 20],
  ] as const)
    expect(document.elementFromPoint(x + aside, y + below)).toBe(mark);
});

test("a mark leads to its source, and Back to the line", async () => {
  const body = open();
  const leave = vi.fn();
  let goBack = () => {};
  const address = location.href;
  const marks = body.querySelectorAll<HTMLAnchorElement>(".src-ref");
  const [mark, other] = [marks[0]!, marks[1]!];
  other.hash = "#src-2";
  followMarks(body, {
    sources: document,
    onBack(back) {
      goBack = back;
      return leave;
    },
  });
  const source = document.querySelector("#src-1")!;
  const isInView = (element: Element) => {
    const { top, bottom } = element.getBoundingClientRect();
    return top >= 0 && bottom <= innerHeight;
  };
  mark.click();
  expect([isInView(source), isInView(mark), source.className, location.href]).toEqual([true, false, "cited", address]);
  goBack();
  expect([isInView(source), isInView(mark), source.className]).toEqual([false, true, ""]);
  expect(leave).toHaveBeenCalledOnce();

  // Whoever has found the line by themselves is not led there again.
  mark.click();
  mark.scrollIntoView();
  await expect.poll(() => leave.mock.calls.length).toBe(2);
  expect(document.querySelector(".to-line")).toBeNull();

  // Only the source that was asked for last is marked.
  other.click();
  expect([...document.querySelectorAll(".cited")].map(({ id }) => id)).toEqual(["src-2"]);
});
