import { answerWith } from "#common/worker/answer.ts";
import type { FoundItem } from "../study/item.ts";
import { words } from "./marks.ts";
import { parse } from "./parse.ts";

export interface Reading {
  items: FoundItem[];
  words: number;
}

answerWith<string, Reading>(async (text) => ({ result: { items: parse(text), words: words(text) } }));
