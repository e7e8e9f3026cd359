import type { FigureData } from "#content/book/figures.ts";
import { labelsOn } from "../reading/labels.ts";
import type { Build } from "./kit/build.ts";
import { pushButton, readout } from "./kit/controls.ts";
import { canvasText, sheet } from "./kit/drawing.ts";
import { INK, tint } from "./kit/ink.ts";

const BAR = 24;

/** Two sides, bar against bar. */
export const matchup: Build<FigureData["matchup"]> = (stage, controls, { title, a, b, stats }) => {
  /** How much of the bars has grown. */
  let shown = 0;
  controls.append(
    pushButton("Reveal comparison", () => {
      shown = shown ? 0 : 1;
    }),
    readout(`Who counted? ${stats.map(({ name, source }) => `${name}: ${source}`).join("; ")}.`),
  );
  const high = 300 / stats.length;

  return sheet(stage, {
    title,
    draw(drawing, dt) {
      const { ctx, W, letters } = drawing;
      const isGrowing = shown < 1;
      shown = Math.min(1, shown + 0.5 * dt);
      const track = Math.min(300, W / 2 - 20);
      const sides = [
        { name: a, color: INK.accent, left: -1 },
        { name: b, color: INK.good, left: 1 },
      ] as const;
      for (const { name, color, left } of sides)
        canvasText(drawing, name, W / 2 + left * (track / 2 + 4), 44, {
          font: "serif",
          size: 21,
          align: "center",
          color,
        });
      for (const [row, stat] of stats.entries()) {
        const y = 80 + high * (row + 0.5);
        const most = Math.max(stat.a, stat.b);
        for (const { color, left } of sides) {
          const value = left < 0 ? stat.a : stat.b;
          const long = (track * value * shown) / most;
          ctx.fillStyle = color;
          ctx.fillRect(W / 2 + left * 4 + (left < 0 ? -long : 0), y, long, BAR);
          ctx.strokeStyle = tint("text", 0.25);
          ctx.lineWidth = 1;
          ctx.strokeRect(W / 2 + left * 4 + (left < 0 ? -track : 0), y, track, BAR);
          if (labelsOn())
            canvasText(drawing, String(value), W / 2 + left * (track + 4), y - 9, {
              align: left < 0 ? "left" : "right",
              size: 14,
              color: INK.text,
            });
        }
        if (labelsOn())
          canvasText(drawing, stat.name, W / 2, y - 9, {
            font: "serif",
            size: Math.min(15, 15 / Math.max(1, letters * 0.8)),
            align: "center",
            color: INK.text,
          });
      }
      return isGrowing;
    },
  });
};
