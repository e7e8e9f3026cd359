import type { FigureData } from "#content/book/figures.ts";
import { labelsOn } from "../reading/labels.ts";
import type { Build } from "./kit/build.ts";
import { readout } from "./kit/controls.ts";
import { canvasText, fittingSize, roundRect, sheet } from "./kit/drawing.ts";
import { INK, tint } from "./kit/ink.ts";
import type { Box } from "./kit/names.ts";
import { areas } from "./kit/pressable.ts";

/** Signs of a script, to be read one by one. */
export const script: Build<FigureData["script"]> = (stage, controls, { title, glyphs }) => {
  const notes = glyphs.map(({ mark, sound, meaning }) => `${mark}  →  “${sound}” — ${meaning}`);
  const line = readout("Tap a sign to read it.", notes);
  controls.append(line);
  let chosen: number | undefined;
  let cards: Box[] = [];
  const signs = areas(
    stage,
    glyphs.map(({ mark }) => mark),
    (at) => {
      chosen = at;
      signs.choose((glyph) => glyph === at);
      line.set(notes[at]!);
    },
  );

  return sheet(stage, {
    title,
    lay({ W, H }) {
      const columns = W < 600 ? 3 : 6;
      const rows = Math.ceil(glyphs.length / columns);
      const wide = Math.min(150, (W - 16) / columns);
      const high = Math.min(230, (H - 28) / rows);
      cards = glyphs.map((_, at) => ({
        x: W / 2 + ((at % columns) - columns / 2) * wide + 4,
        y: H / 2 + (Math.floor(at / columns) - rows / 2) * high + 4,
        width: wide - 8,
        height: high - 8,
      }));
      signs.place(cards);
    },
    draw(drawing) {
      const { ctx, letters } = drawing;
      for (const [at, { x, y, width, height }] of cards.entries()) {
        const { mark, sound } = glyphs[at]!;
        const isChosen = at === chosen;
        roundRect(ctx, x, y, width, height, 10);
        ctx.fillStyle = isChosen ? tint("accent", 0.2) : tint("text", 0.05);
        ctx.fill();
        ctx.strokeStyle = isChosen ? INK.accent : tint("text", 0.18);
        ctx.lineWidth = isChosen ? 2 : 1;
        ctx.stroke();
        const size = fittingSize(drawing, mark, width * 0.84, { font: "serif", size: 58 / letters });
        canvasText(drawing, mark, x + width / 2, y + height * 0.46 + size * letters * 0.36, {
          font: "serif",
          size,
          align: "center",
          color: isChosen ? INK.highlight : INK.text,
        });
        if (labelsOn())
          canvasText(drawing, sound, x + width / 2, y + height - 14, {
            size: fittingSize(drawing, sound, width - 6, { size: 13 }),
            align: "center",
            color: isChosen ? INK.highlight : INK.muted,
          });
      }
      return false;
    },
  });
};
