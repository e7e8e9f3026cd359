import { expect, test } from "vitest";
import { render } from "vitest-browser-react";
import { addMedia } from "../edit/placing.ts";
import { WhyBlack } from "../editor/why-black.tsx";
import { clipsChanged, newProject, readProject } from "../film/film.ts";
import { type MovrikMedia, movrik } from "../library/records.ts";
import { Player } from "../playing/player.ts";
import { timelineNow } from "../work/stage.ts";
import { begin, changeLive, editor, filmBefore, filmNow, setEditor, takeBack, undo } from "../work/work.ts";
import { TimelineView } from "./timeline-view.tsx";

/** Clips of three seconds on six tracks, so many in all. */
function filmWith(count: number) {
  const tracks = ["v3", "v2", "v1"].map((id) => ({ id, kind: "video", name: id }));
  const sounds = ["a1", "a2", "a3"].map((id) => ({ id, kind: "audio", name: id }));
  const clips = Array.from({ length: count }, (_, at) => {
    const track = [...tracks, ...sounds][at % 6]!;
    const start = 3 * Math.floor(at / 6);
    return { id: `c${at}`, type: "title", text: `Title ${at}`, track: track.id, start, dur: 3 };
  });
  return readProject({ ...newProject(), tracks: [...tracks, ...sounds], clips })!;
}

const median = (times: number[]) => times.sort((a, b) => a - b)[times.length >> 1]!;
const nextFrame = () => new Promise((drawn) => requestAnimationFrame(drawn));

test("a step of dragging or zooming takes no longer among 200 clips than among 20", async () => {
  const few = filmWith(20);
  const many = filmWith(200);
  begin(few);
  const player = new Player(document.createElement("canvas"), few, () => {});
  await render(
    <div style={{ display: "grid", width: 360, height: 240 }}>
      <TimelineView player={player} isFolded />
    </div>,
  );
  const timeline = timelineNow() as import("./timeline.ts").Timeline;
  const steps = { drag: () => {}, zoom: () => {} };
  let turn = 0;
  steps.drag = () => {
    changeLive(clipsChanged(filmBefore(), ["c2"], (clip) => ({ ...clip, start: (turn % 9) / 10 })));
    timeline.drawNow();
  };
  steps.zoom = () => timeline.setZoom(100 + (turn % 9));
  for (const [name, step] of Object.entries(steps)) {
    const times = { few: [] as number[], many: [] as number[] };
    for (let round = 0; round < 40; round++)
      for (const [which, film] of [
        ["few", few],
        ["many", many],
      ] as const) {
        begin(film);
        setEditor({ pps: 100 });
        await nextFrame();
        timeline.drawNow();
        const from = performance.now();
        for (let at = 0; at < 20; at++, turn++) step();
        times[which].push(performance.now() - from);
        takeBack();
      }
    expect.soft(median(times.many) / median(times.few), name).toBeLessThan(1.5);
  }
  player.end();
});

test("only what is near the view has a box, and the view goes anywhere", async () => {
  const film = filmWith(200);
  begin(film);
  const player = new Player(document.createElement("canvas"), film, () => {});
  const screen = await render(
    <div style={{ display: "grid", width: 360, height: 240 }}>
      <TimelineView player={player} isFolded />
    </div>,
  );
  setEditor({ pps: 60 });
  await expect.poll(() => document.querySelectorAll(".clip").length).toBeLessThan(50);
  timelineNow()!.setZoom(400);
  expect(editor().pps).toBe(400);
  document.querySelector(".movrik-timeline")!.scrollLeft = 12_000;
  await expect.element(screen.getByTitle("T Title 60")).toBeInTheDocument();
  expect(filmNow()).toBe(film);
  player.end();
});

test("however long a film is, it can be seen whole", async () => {
  const hours = readProject({ ...filmWith(1), clips: [{ ...filmWith(1).clips[0], dur: 3 * 3600 }] })!;
  begin(hours);
  const player = new Player(document.createElement("canvas"), hours, () => {});
  await render(
    <div style={{ display: "grid", width: 360, height: 240 }}>
      <TimelineView player={player} isFolded />
    </div>,
  );
  const right = () => document.querySelector(".clip")!.getBoundingClientRect().right;
  await expect.poll(right).toBeLessThan(360);
  expect(right()).toBeGreaterThan(250);
  timelineNow()!.setZoom(60);
  await expect.poll(right).toBeGreaterThan(9999);
  timelineNow()!.setZoom(0);
  await expect.poll(right).toBeLessThan(360);
  expect(right()).toBeGreaterThan(250);
  player.end();
});

test("a clip whose file is deleted says so, also while it is in view", async () => {
  await movrik.open();
  const item = { id: "lake", name: "lake", kind: "video", duration: 8, file: "" } as MovrikMedia;
  movrik.change(() => ({ media: [item] }));
  const { film } = addMedia(newProject(), item);
  begin(film);
  const player = new Player(document.createElement("canvas"), film, () => {});
  const screen = await render(
    <div style={{ display: "grid", width: 360, height: 240 }}>
      <WhyBlack player={player} />
      <TimelineView player={player} isFolded />
    </div>,
  );
  await expect.element(screen.getByTitle("lake")).toHaveTextContent("lake0:08");
  expect(document.body.textContent).not.toContain("deleted");
  movrik.change(() => ({ media: [] }));
  await expect.element(screen.getByTitle("lake: ")).toHaveTextContent("Its file was deleted");
  await expect.element(screen.getByText("This clip’s file was deleted")).toBeVisible();
  // Behind its end the film is black for another reason.
  player.seek(8);
  await expect.element(screen.getByText("This clip’s file was deleted")).not.toBeInTheDocument();
  player.end();
});

test("where only a song plays on, the black picture offers to end it, in one step", async () => {
  const song = { type: "media", kind: "audio", mediaId: "s", id: "s", track: "a1", start: 0, in: 0, out: 90 };
  const film = readProject({ ...filmWith(1), clips: [...filmWith(1).clips, song] })!;
  begin(film);
  const player = new Player(document.createElement("canvas"), film, () => {});
  const screen = await render(<WhyBlack player={player} />);
  expect(screen.container.textContent).toBe("");
  player.seek(40);
  await screen.getByRole("button", { name: "End with the last picture" }).click();
  expect(editor().film!.clips[1]).toMatchObject({ start: 0, in: 0, out: 3 });
  await expect.poll(() => screen.container.textContent).toBe("");
  undo();
  expect(editor().film).toBe(film);
  player.end();
});
