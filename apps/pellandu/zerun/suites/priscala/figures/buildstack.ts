import type { FigureData } from "#content/book/figures.ts";
import { labelsOn } from "../reading/labels.ts";
import type { Build } from "./kit/build.ts";
import { capital, pushButton, readout } from "./kit/controls.ts";
import { canvasText, type Drawing, disc, sheet } from "./kit/drawing.ts";
import { INK, tint } from "./kit/ink.ts";

/** Colors of the courses, and how high a row of stones is in them. Earth has none. */
const MATERIALS = {
  brick: { colors: ["#8a6b3b", "#7a5f34"], row: 9 },
  granite: { colors: ["#7d7a72", "#6f6c65"], row: 9 },
  sandstone: { colors: ["#9a8a66", "#8a7b5a"], row: 27 },
  earth: { colors: ["#575a34", "#4c5230"], row: undefined },
} as const;
const GROUND = 356;
const HEIGHT = 270;
/** A mound of three steps is no tower. */
const HIGHEST = 50;

/** A monument that people raise course by course. */
export const buildstack: Build<FigureData["buildstack"]> = (
  stage,
  controls,
  { title, monument, stone, courses, of },
) => {
  const { colors, row } = MATERIALS[of];
  const all = courses.length;
  const high = Math.min(HIGHEST, HEIGHT / all);
  let laid = 0;
  /** How far the last course still is above its place. */
  let falling = 0;
  const name = capital(monument);
  const tell = () =>
    laid < all ? `${name}: ${laid} of ${all} courses laid — ${stone}` : `${name} complete — ${all} courses, ${stone}`;
  const line = readout(tell());
  const build = (next: number) => {
    if (next > laid) falling = 1;
    laid = next;
    line.set(tell());
  };
  const add = () => build(Math.min(all, laid + 1));
  controls.append(
    pushButton("Add course", add),
    pushButton("Reset", () => build(0)),
    line,
  );
  stage.addEventListener("click", add);

  const stop = sheet(stage, {
    title,
    draw(drawing, dt, t) {
      const { ctx, W } = drawing;
      falling = Math.max(0, falling - dt * 4);
      const widest = Math.min(460, W - 36);
      const x = W / 2;
      ctx.fillStyle = "#2a2217";
      ctx.fillRect(0, GROUND, W, 44);
      ctx.fillStyle = tint("accent", 0.3);
      ctx.fillRect(0, GROUND, W, 1);
      for (let course = 0; course < laid; course++) {
        const width = widest * courses[course]!;
        const above = course === laid - 1 ? 26 * falling ** 2 : 0;
        const next = !row ? widest * (courses[course + 1] ?? courses[course]! - 0.05) : width;
        layCourse(drawing, { x, y: GROUND - high * (course + 1) - above, width, top: (width + next) / 2, course });
      }
      const top = GROUND - high * laid;
      if (laid < all) {
        const width = widest * courses[laid]!;
        ctx.lineWidth = 1;
        ctx.strokeStyle = tint("text", 0.1);
        for (let course = laid + 1; course < all; course++)
          ctx.strokeRect(
            x - (widest * courses[course]!) / 2,
            GROUND - high * (course + 1),
            widest * courses[course]!,
            high,
          );
        ctx.setLineDash([4, 4]);
        ctx.lineWidth = 1.5;
        ctx.strokeStyle = tint("accent", 0.6);
        ctx.strokeRect(x - width / 2, top - high, width, high);
        ctx.setLineDash([]);
        if (labelsOn())
          canvasText(drawing, `course ${laid + 1} of ${all}`, x, top - high - 10, {
            align: "center",
            color: INK.accent,
          });
        return falling > 0;
      }
      disc(ctx, x, top - 14, 6 + 2 * Math.sin(3 * t));
      ctx.fillStyle = INK.highlight;
      ctx.fill();
      if (labelsOn())
        canvasText(drawing, "complete", x, top - 32, {
          font: "serif",
          size: 17,
          align: "center",
          color: INK.highlight,
        });
      return falling > 0 || undefined;
    },
  });
  return () => {
    stop();
    stage.removeEventListener("click", add);
  };

  function layCourse(
    { ctx }: Drawing,
    { x, y, width, top, course }: { x: number; y: number; width: number; top: number; course: number },
  ) {
    const block = new Path2D();
    block.moveTo(x - width / 2, y + high);
    block.lineTo(x - top / 2, y);
    block.lineTo(x + top / 2, y);
    block.lineTo(x + width / 2, y + high);
    block.closePath();
    ctx.fillStyle = colors[course % 2]!;
    ctx.fill(block);
    ctx.save();
    ctx.clip(block);
    ctx.strokeStyle = tint("shadow", 0.35);
    ctx.lineWidth = 1;
    if (row) masonry(ctx, x - width / 2, y, width, row);
    else baskets(ctx, x - width / 2, y, width, course);
    ctx.restore();
    ctx.strokeStyle = tint("shadow", 0.7);
    ctx.stroke(block);
    ctx.fillStyle = tint("text", 0.14);
    ctx.fillRect(x - top / 2, y, top, 2);
  }

  /** Rows whose joints never lie above each other. */
  function masonry(ctx: CanvasRenderingContext2D, left: number, y: number, width: number, size: number) {
    const rows = Math.max(1, Math.round(high / size));
    const deep = high / rows;
    ctx.beginPath();
    for (let at = 0; at < rows; at++) {
      const head = y + at * deep;
      ctx.moveTo(left, head);
      ctx.lineTo(left + width, head);
      for (let joint = left + size * (at % 2 ? 1 : 2); joint < left + width; joint += size * 2) {
        ctx.moveTo(joint, head);
        ctx.lineTo(joint, head + deep);
      }
    }
    ctx.stroke();
  }

  /** Each load has another color. */
  function baskets(ctx: CanvasRenderingContext2D, left: number, y: number, width: number, course: number) {
    for (let at = 0; at < (width * high) / 420; at++) {
      const chance = (at * 7919 + course * 104_729) % 9973;
      ctx.fillStyle = chance % 3 ? tint("shadow", 0.16) : tint("accent", 0.1);
      ctx.beginPath();
      ctx.ellipse(left + ((chance * 17) % width), y + ((chance * 7) % high), 15, 6, 0, 0, 7);
      ctx.fill();
    }
  }
};
