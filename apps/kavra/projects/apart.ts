import type { KavraDoc } from "../document/document.ts";
import { Texts } from "../editor/texts.ts";
import type { Pixels } from "../pixels/pixels.ts";
import { ELSEWHERE, holdDesign, type Opened, openProject } from "./open.ts";
import { keepPreviews } from "./previews.ts";
import { namedSquares, readProject, saveProject } from "./records.ts";

/** Works on a design that nobody sees: it has a worker of its own, and whatever is open stays as it is. */
export async function apart<T>({ doc, pixels }: Opened, work: (pixels: Pixels, doc: KavraDoc) => Promise<T>) {
  try {
    const texts = new Texts(pixels, () => {});
    texts.draw(doc);
    pixels.tell("show", { doc });
    await texts.settled();
    return await work(pixels, doc);
  } finally {
    pixels.end();
  }
}

let drawing: Promise<unknown> = Promise.resolve();

/** Draws what the library shows of a design, one after the other: each takes the memory of a whole photo. */
export function drawPreviews(id: string): Promise<void> {
  const turn = drawing.then(async () => {
    const opened = await openProject(id);
    if (opened) await apart(opened, (pixels, doc) => keepPreviews(doc, pixels));
  });
  drawing = turn.catch(() => {});
  return turn;
}

/** For what changes a stored design: another window that has it open would write over it. */
export async function changing<T>(id: string, work: () => Promise<T>): Promise<T> {
  const release = await holdDesign(id);
  if (!release) throw new Error(ELSEWHERE);
  try {
    return await work();
  } finally {
    release();
  }
}

/** Older designs hold each layer as one picture: from now on in squares, like all others. */
export async function renewFormat(id: string): Promise<void> {
  if (!(await readProject(id))?.rasters) return;
  const opened = await openProject(id);
  if (!opened) return;
  await apart(opened, async (pixels, doc) => saveProject(doc, namedSquares(doc.id, await pixels.ask("makeReady"))));
}
