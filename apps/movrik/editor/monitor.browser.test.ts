import { expect, test } from "vitest";
import { ASPECTS, newProject } from "../film/film.ts";
import { Player } from "../playing/player.ts";
import { begin, change, editor, undo } from "../work/work.ts";
import { Monitor } from "./monitor.ts";

test("the picture takes the film's shape, also when that is changed and taken back", () => {
  const film = newProject("16:9");
  begin(film);
  const area = document.createElement("div");
  Object.assign(area.style, { width: "360px", height: "300px" });
  document.body.append(area);
  const player = new Player(document.createElement("canvas"), film, () => {});
  const monitor = new Monitor(area, document.createElement("canvas"), player);
  const shape = () => player.canvas.width / player.canvas.height;
  expect(shape()).toBeCloseTo(16 / 9, 1);
  const [w, h] = ASPECTS["9:16"];
  change({ ...editor().film!, aspect: "9:16", w, h });
  expect(shape()).toBeCloseTo(9 / 16, 1);
  undo();
  expect(shape()).toBeCloseTo(16 / 9, 1);
  monitor.end();
  player.end();
  area.remove();
});
