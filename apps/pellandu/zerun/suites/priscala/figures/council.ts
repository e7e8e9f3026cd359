import type { FigureData } from "#content/book/figures.ts";
import { labelsOn } from "../reading/labels.ts";
import type { Build } from "./kit/build.ts";
import { pushButton, readout } from "./kit/controls.ts";
import { canvasLines, canvasText, type Drawing, disc, sheet } from "./kit/drawing.ts";
import { INK, tint } from "./kit/ink.ts";
import { areas } from "./kit/pressable.ts";

const FIRE = 196;
const RADIUS = 35;

/** People around a fire, who come to one mind when each has been heard. */
export const council: Build<FigureData["council"]> = (stage, controls, { title, scenario, voices, resolution }) => {
  const heard = new Set<number>();
  const words = voices.map(({ name, lean }) => `${name}: “${lean}”`);
  const line = readout(
    scenario,
    words.map((said) => `${said} ${resolution}`),
  );
  const seats = areas(
    stage,
    voices.map(({ name }) => name),
    (at) => {
      heard.add(at);
      seats.choose((voice) => heard.has(voice));
      line.set(heard.size === voices.length ? `${words[at]} ${resolution}` : words[at]!);
    },
  );
  const again = pushButton("Speak again", () => {
    heard.clear();
    seats.choose(() => false);
    line.set(scenario);
  });
  controls.append(line, again);
  let spots: [x: number, y: number][] = [];

  return sheet(stage, {
    title,
    lay({ W }) {
      const wide = Math.min(W / 2 - 58, 230);
      spots = voices.map((_, at) => {
        const angle = (2 * Math.PI * at) / voices.length - Math.PI / 2;
        return [W / 2 + wide * Math.cos(angle), FIRE + 112 * Math.sin(angle)];
      });
      seats.place(spots.map(([x, y]) => ({ x: x - 54, y: y - 40, width: 108, height: 110 })));
    },
    draw(drawing, _dt, t) {
      const { W } = drawing;
      const isOne = heard.size === voices.length;
      fire(drawing, t, heard.size / voices.length);
      for (const [at, [x, y]] of spots.entries()) seat(drawing, at, x, y);
      canvasText(drawing, isOne ? "CONSENSUS" : `${heard.size} of ${voices.length} voices heard`, W / 2, 28, {
        font: "serif",
        size: 17,
        align: "center",
        color: isOne ? INK.good : INK.muted,
      });
      // Larger letters would need a second line, which the seat below has no room for.
      const size = Math.min(12, 13 / drawing.letters);
      if (labelsOn()) canvasText(drawing, "the council fire", W / 2, FIRE + 52, { size, align: "center" });
    },
  });

  function seat(drawing: Drawing, at: number, x: number, y: number) {
    const { ctx, W, letters } = drawing;
    const isHeard = heard.has(at);
    disc(ctx, x, y, RADIUS);
    ctx.fillStyle = isHeard ? tint("accent", 0.25) : tint("text", 0.07);
    ctx.fill();
    ctx.strokeStyle = isHeard ? INK.accent : tint("text", 0.25);
    ctx.lineWidth = isHeard ? 2 : 1;
    ctx.stroke();
    ctx.save();
    ctx.clip();
    ctx.fillStyle = isHeard ? tint("highlight", 0.75) : tint("text", 0.22);
    disc(ctx, x, y - 8, 11);
    ctx.fill();
    ctx.beginPath();
    ctx.ellipse(x, y + 32, 24, 27, 0, 0, 7);
    ctx.fill();
    ctx.restore();
    if (!labelsOn()) return;
    const top = y + RADIUS + 3;
    const high = canvasLines(
      drawing,
      voices[at]!.name,
      { x, y: top, width: Math.min(150, 2 * Math.min(x, W - x) - 6) },
      {
        font: "serif",
        size: 15,
        align: "center",
        color: isHeard ? INK.highlight : INK.text,
        halo: true,
      },
    );
    canvasText(drawing, isHeard ? "heard ✓" : "tap to hear", x, top + high + 11 * letters, {
      size: 11,
      align: "center",
      color: isHeard ? INK.good : INK.muted,
      halo: true,
    });
  }
};

/** It burns higher with each voice. */
function fire({ ctx, W }: Drawing, t: number, share: number) {
  const x = W / 2;
  const pulse = 1 + 0.08 * Math.sin(9 * t) + 0.05 * Math.sin(13.7 * t);
  const reach = (44 + 22 * share) * pulse;
  const glow = ctx.createRadialGradient(x, FIRE, 4, x, FIRE, reach);
  glow.addColorStop(0, INK.core);
  glow.addColorStop(0.35, INK.warm);
  glow.addColorStop(1, tint("shadow", 0));
  disc(ctx, x, FIRE, reach);
  ctx.fillStyle = glow;
  ctx.fill();
  for (const [way, high] of [
    [-9, 24],
    [9, 22],
    [0, 36],
  ] as const) {
    const tip = FIRE - high * pulse * (0.8 + 0.4 * share);
    ctx.beginPath();
    ctx.moveTo(x + way - 8, FIRE + 12);
    ctx.quadraticCurveTo(x + way - 8, FIRE - 6, x + way + 3 * Math.sin(5 * t + way), tip);
    ctx.quadraticCurveTo(x + way + 9, FIRE - 4, x + way + 8, FIRE + 12);
    ctx.fillStyle = way ? INK.warm : INK.highlight;
    ctx.fill();
  }
  ctx.strokeStyle = "#6e4a2a";
  ctx.lineWidth = 6;
  ctx.lineCap = "round";
  ctx.beginPath();
  ctx.moveTo(x - 20, FIRE + 20);
  ctx.lineTo(x + 20, FIRE + 11);
  ctx.moveTo(x - 20, FIRE + 11);
  ctx.lineTo(x + 20, FIRE + 20);
  ctx.stroke();
  ctx.lineCap = "butt";
}
