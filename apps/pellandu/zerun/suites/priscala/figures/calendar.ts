import type { FigureData } from "#content/book/figures.ts";
import { labelsOn } from "../reading/labels.ts";
import { isStill } from "../still.ts";
import type { Build } from "./kit/build.ts";
import { pushButton, readout } from "./kit/controls.ts";
import { canvasText, type Drawing, disc, sheet } from "./kit/drawing.ts";
import { INK, tint } from "./kit/ink.ts";
import { pressable } from "./kit/pressable.ts";

/** In radians a second: once around in 35 seconds. */
const SPEED = 0.18;
const INNER = 56;
const OUTER = 158;
const MIDDLE = (INNER + OUTER) / 2;

/** A wheel of the year. A season is picked wherever it stands by then. */
export const calendar: Build<FigureData["calendar"]> = (stage, controls, { title, center, months }) => {
  const notes = months.map(({ name, note }) => `${name} — ${note}`);
  const line = readout(center, notes);
  const part = (2 * Math.PI) / months.length;
  let turned = -part / 2;
  let isRunning = !isStill();
  let chosen: number | undefined;
  const seasons = pressable(
    stage,
    months.map(({ name }) => name),
    (at) => {
      chosen = at;
      seasons.choose(at);
      line.set(notes[at!]!);
    },
    Number.POSITIVE_INFINITY,
  );
  const pause = pushButton(isRunning ? "Pause" : "Resume", () => {
    isRunning = !isRunning;
    pause.textContent = isRunning ? "Pause" : "Resume";
  });
  controls.append(line, pause);

  const middleOf = ({ W }: Drawing, at: number): [number, number] => {
    const angle = turned + part * (at + 0.5);
    return [W / 2 + MIDDLE * Math.cos(angle), 206 + MIDDLE * Math.sin(angle)];
  };
  const place = (drawing: Drawing) => seasons.place(months.map((_, at) => middleOf(drawing, at)));
  const stop = sheet(stage, {
    title,
    lay: place,
    draw(drawing, dt) {
      const { ctx, W } = drawing;
      if (isRunning) {
        // Against the order of the seasons, so that they pass the ray as they follow each other.
        turned -= SPEED * dt;
        place(drawing);
      }
      const x = W / 2;
      const y = 206;
      for (const at of months.keys()) {
        const from = turned + part * at;
        ctx.beginPath();
        ctx.arc(x, y, OUTER + (at === chosen ? 5 : 0), from, from + part);
        ctx.arc(x, y, INNER, from + part, from, true);
        ctx.closePath();
        ctx.fillStyle = at === chosen ? tint("accent", 0.42) : tint(at % 2 ? "accent" : "warm", at % 2 ? 0.16 : 0.2);
        ctx.fill();
        ctx.strokeStyle = at === chosen ? INK.highlight : tint("text", 0.2);
        ctx.lineWidth = at === chosen ? 2 : 1;
        ctx.stroke();
      }
      sun(drawing, x, y);
      canvasText(drawing, "tap a season", x, 26, { align: "center" });
      if (!labelsOn()) return isRunning ? undefined : false;
      for (const [at, { name }] of months.entries()) {
        const [nameX, nameY] = middleOf(drawing, at);
        const color = at === chosen ? INK.highlight : INK.text;
        canvasText(drawing, name, nameX, nameY + 5, { font: "serif", size: 14.5, align: "center", color, halo: true });
      }
      return isRunning ? undefined : false;
    },
  });
  return () => {
    stop();
    seasons.stop();
  };
};

/** The hub, whose ray the seasons pass. */
function sun({ ctx }: Drawing, x: number, y: number) {
  ctx.strokeStyle = INK.accent;
  ctx.lineWidth = 2.5;
  ctx.beginPath();
  ctx.moveTo(x, y);
  ctx.lineTo(x + OUTER + 12, y);
  ctx.stroke();
  disc(ctx, x + OUTER + 12, y, 5);
  ctx.fillStyle = INK.highlight;
  ctx.fill();
  const glow = ctx.createRadialGradient(x, y, 4, x, y, INNER - 8);
  glow.addColorStop(0, INK.core);
  glow.addColorStop(0.3, INK.accent);
  glow.addColorStop(1, tint("shadow", 0));
  disc(ctx, x, y, INNER - 8);
  ctx.fillStyle = glow;
  ctx.fill();
}
