import type { FigureData } from "#content/book/figures.ts";
import { labelsOn } from "../reading/labels.ts";
import type { Build } from "./kit/build.ts";
import { readout } from "./kit/controls.ts";
import { across, canvasText, type Drawing, disc, sheet } from "./kit/drawing.ts";
import { INK, tint } from "./kit/ink.ts";
import { areas } from "./kit/pressable.ts";

/** A night sky whose groups of stars have names. */
export const stars: Build<FigureData["stars"]> = (stage, controls, { title, groups }) => {
  const notes = groups.map(({ name, note }) => `${name} — ${note}`);
  const line = readout("Tap a constellation.", notes);
  controls.append(line);
  let chosen: number | undefined;
  let skies: { x: number; y: number; pts: [x: number, y: number][] }[] = [];
  const places = areas(
    stage,
    groups.map(({ name }) => name),
    (at) => {
      chosen = at;
      places.choose((group) => group === at);
      line.set(notes[at]!);
    },
  );

  return sheet(stage, {
    title,
    lay(drawing) {
      // Groups move together on a narrow paper, and none of them is squeezed.
      skies = groups.map(({ pts }) => {
        const middle = (axis: 0 | 1) => pts.reduce((sum, point) => sum + point[axis], 0) / pts.length;
        const [x, y] = [across(drawing, middle(0)), middle(1)];
        return { x, y, pts: pts.map((point) => [x + (point[0] - middle(0)) * 1.15, y + (point[1] - y) * 1.15]) };
      });
      places.place(skies.map(({ x, y }) => ({ x: x - 66, y: y - 66, width: 132, height: 118 })));
    },
    draw(drawing, _dt, t) {
      night(drawing, t);
      for (const [at, sky] of skies.entries()) group(drawing, at, sky, t);
    },
  });

  function group(drawing: Drawing, at: number, { x, y, pts }: (typeof skies)[number], t: number) {
    const { ctx } = drawing;
    const isChosen = at === chosen;
    ctx.beginPath();
    for (const point of pts) ctx.lineTo(...point);
    ctx.strokeStyle = isChosen ? INK.highlight : tint("accent", 0.35);
    ctx.lineWidth = isChosen ? 2 : 1;
    ctx.stroke();
    for (const [star, point] of pts.entries()) {
      const glow = (isChosen ? 11 : 7) + Math.sin(1.7 * t + star * 2);
      const light = ctx.createRadialGradient(...point, 0, ...point, glow);
      light.addColorStop(0, tint(isChosen ? "highlight" : "text", 0.65));
      light.addColorStop(1, tint("text", 0));
      disc(ctx, ...point, glow);
      ctx.fillStyle = light;
      ctx.fill();
      disc(ctx, ...point, isChosen ? 3.4 : 2.4);
      ctx.fillStyle = isChosen ? INK.highlight : INK.text;
      ctx.fill();
    }
    if (labelsOn())
      canvasText(drawing, groups[at]!.name, x, y - 46, {
        font: "serif",
        size: 15,
        align: "center",
        color: isChosen ? INK.highlight : INK.muted,
        halo: true,
      });
  }
};

function night({ ctx, W, H }: Drawing, t: number) {
  const sky = ctx.createLinearGradient(0, 0, 0, H);
  sky.addColorStop(0, "#0b1020");
  sky.addColorStop(1, "#1a1512");
  ctx.fillStyle = sky;
  ctx.fillRect(0, 0, W, H);
  for (let star = 0; star < 120; star++) {
    ctx.globalAlpha = 0.4 * (0.4 + 0.6 * Math.abs(Math.sin(0.8 * t + star)));
    ctx.fillStyle = INK.text;
    ctx.fillRect((173 * star) % W, (89 * star) % H, 1.6, 1.6);
  }
  ctx.globalAlpha = 1;
}
