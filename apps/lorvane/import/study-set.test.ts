import { expect, test } from "vitest";
import { itemBack } from "../format/sides.ts";
import { readStudySet } from "./study-set.ts";

test.each([
  ["in its words", "Rome", "Rome"],
  ["by its place", 2, "Bern"],
  ["by its letter", "b", "Rome"],
])("another program names the right choice %s", (_how, answer, right) => {
  const set = [{ question: "Capital of Italy?", choices: ["Paris", "Rome", "Bern"], answer }];
  expect(readStudySet(JSON.stringify(set), "Set").items.map(itemBack)).toEqual([right]);
});
