import { beforeAll, expect, test } from "vitest";
import { nextTurn } from "#common/next-turn.ts";
import { createGuide } from "../guides/guides.ts";
import { newItem } from "../study/item.ts";
import { study } from "../study/records.ts";
import { findGuides, findItems } from "./find.ts";

beforeAll(() => study.open());
const { signal } = new AbortController();

test("a word is found without its accents, with the words around it", async () => {
  const text = `${"Ein Satz. ".repeat(30)}Im Élysée-Palast wohnt der Präsident. ${"Ein Satz. ".repeat(30)}`;
  const guide = await createGuide({ title: "Paris", text, source: "typed", courseId: null });
  const [found] = await findGuides([guide], "elysee", signal, 20);
  expect(found!.snippet![0]).toHaveLength(60);
  expect(found!.snippet!.slice(1)[0]).toBe("Élysée");
  expect(await findGuides([guide], "PARIS", signal, 20)).toEqual([{ guide }]);
  expect(await findGuides([guide], "prague", signal, 20)).toEqual([]);
});

test("20,000 cards are searched in slices, with the thread given away in between", async () => {
  const items = Array.from({ length: 20_000 }, (_, at) =>
    newItem({ type: "term", topic: "", term: `Nº ${at}`, def: "Wörter über Wörter" }, { guideId: "g", courseId: null }),
  );
  let isOver = false;
  let turns = 0;
  const watch = (async () => {
    for (; !isOver; turns++) await nextTurn();
  })();
  const found = await findItems(items, "worter", signal);
  isOver = true;
  await watch;
  expect(found).toHaveLength(20_000);
  expect(turns).toBeGreaterThan(1);
});
