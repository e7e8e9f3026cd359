import { beforeAll, beforeEach, expect, test } from "vitest";
import { flushSavers } from "#kit/store/saver.ts";
import { addOverlay } from "../edit/placing.ts";
import { newProject } from "../film/film.ts";
import { duplicateProject, movrik, projectOf } from "../library/records.ts";
import { begin, change, changeClips, changeLive, editor, filmBefore, finish, redo, rename, undo } from "./work.ts";

beforeAll(() => movrik.open());
beforeEach(() => begin(newProject("4:5", "Lake")));

const texts = () => editor().film!.clips.map((clip) => clip.type === "title" && clip.text);
const title = (text: string) => change(addOverlay(filmBefore(), { type: "title", text }, 0).film);

test("a step is what changed something: a movement that comes back, or a burst of letters, is none or one", () => {
  title("a");
  const { film } = editor();
  changeLive({ ...film!, master: 0.2 });
  changeLive({ ...film!, master: 1 });
  finish();
  expect(editor().film).toBe(film);
  const movement = {};
  for (const text of ["ab", "abc", "abcd"])
    changeClips([film!.clips[0]!.id], (clip) => ({ ...clip, text }) as typeof clip, { movement });
  expect(texts()).toEqual(["abcd"]);
  undo();
  expect(texts()).toEqual(["a"]);
  undo();
  expect([texts(), editor().canUndo]).toEqual([[], false]);
  redo();
  rename("Sea");
  undo();
  expect(editor().film).toMatchObject({ title: "Sea", clips: [] });
  title("other");
  expect(editor().canRedo).toBe(false);
});

test("what is no longer there is no longer chosen, and 119 steps lead back", () => {
  for (let at = 0; at < 125; at++) title(`${at}`);
  change(editor().film!, { sel: [editor().film!.clips.at(-1)!.id] });
  undo();
  expect(editor().sel).toEqual([]);
  for (let at = 0; at < 130; at++) undo();
  expect(texts()).toHaveLength(6);
});

test("each change is stored with its entry, and a copy has a life of its own", async () => {
  title("kept");
  const { id } = editor().film!;
  await flushSavers();
  expect(await projectOf(id)).toMatchObject({ title: "Lake", w: 1080, h: 1350, clips: [{ text: "kept" }] });
  await duplicateProject(id);
  const copy = movrik.now().projects.at(-1)!;
  expect(copy).toMatchObject({ title: "Lake (copy)", duration: 4, clips: 1 });
  expect(copy.id).not.toBe(id);
  expect((await projectOf(copy.id))!.clips).toHaveLength(1);
});
