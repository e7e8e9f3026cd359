import type { FigureData } from "#content/book/figures.ts";
import { labelsOn } from "../reading/labels.ts";
import type { Build } from "./kit/build.ts";
import { readout } from "./kit/controls.ts";
import { canvasLines, canvasText, type Drawing, disc, linesOf, sheet } from "./kit/drawing.ts";
import { INK, tint } from "./kit/ink.ts";
import { areas } from "./kit/pressable.ts";

const ASKS = "Tap the ground to dig down to there.";
const EARTHS = ["#6b5a3c", "#5c4626", "#74522f", "#806232", "#5a4630", "#4a3a28"];
const TOP = 18;
const FOOT = 392;

/** The ground in section. Whoever presses on it digs down to there, never up. */
export const stratdig: Build<FigureData["stratdig"]> = (stage, controls, { site, layers }) => {
  const notes = layers.map(({ name, finds }) => `${name} — ${finds}`);
  const line = readout(ASKS, notes);
  const height = (FOOT - TOP) / layers.length;
  /** In layers. */
  let dug = 0.4;
  let trowel = 0;
  const isDug = (at: number) => dug > at;
  const ground = areas(
    stage,
    layers.map(({ name }) => `Dig to ${name}`),
    (at, depth) => {
      dug = Math.max(dug, at + Math.max(0.15, depth));
      ground.choose(isDug);
      line.set(notes[at]!);
    },
  );
  ground.choose(isDug);
  controls.append(line);

  return sheet(stage, {
    title: site,
    lay: ({ W }) => ground.place(layers.map((_, at) => ({ x: 0, y: TOP + at * height, width: W, height }))),
    draw(drawing, dt) {
      const { ctx, W } = drawing;
      trowel += (dug - trowel) * Math.min(1, dt * 7);
      for (const at of layers.keys()) {
        ctx.fillStyle = EARTHS[at % EARTHS.length]!;
        ctx.fillRect(0, TOP + at * height, W, height + 1);
        stones(drawing, at, height);
      }
      const floor = TOP + trowel * height;
      const pit = ctx.createLinearGradient(0, TOP, 0, floor);
      pit.addColorStop(0, tint("shadow", 0.62));
      pit.addColorStop(1, tint("shadow", 0.82));
      ctx.fillStyle = pit;
      ctx.fillRect(10, TOP, W - 20, floor - TOP);
      ctx.fillStyle = "#3f5a35";
      ctx.fillRect(0, TOP - 4, 10, 5);
      ctx.fillRect(W - 10, TOP - 4, 10, 5);
      ctx.strokeStyle = tint("text", 0.16);
      ctx.lineWidth = 1;
      for (const at of layers.keys()) ctx.strokeRect(-1, TOP + at * height, W + 2, height);
      digger(drawing, floor);
      if (labelsOn()) for (const at of layers.keys()) label(drawing, at);
      return Math.abs(dug - trowel) > 0.002;
    },
  });

  function label(drawing: Drawing, at: number) {
    const { ctx, W, letters } = drawing;
    const { name, depth, finds } = layers[at]!;
    const y = TOP + at * height;
    canvasText(drawing, name, 22, y + 17 * letters, { font: "serif", size: 15, color: INK.text, halo: true });
    const room = W - 52 - ctx.measureText(name).width;
    if (linesOf(drawing, depth, room).length === 1)
      canvasText(drawing, depth, W - 22, y + 17 * letters, { align: "right", color: INK.text, halo: true });
    if (!isDug(at)) return;
    const lettering = { font: "serif", size: 13, color: INK.highlight, halo: true } as const;
    canvasLines(drawing, finds, { x: 22, y: y + height - 9, width: W - 44, at: 1 }, lettering);
  }
};

/** Always the same ones. */
function stones({ ctx, W }: Drawing, layer: number, height: number) {
  for (let at = 0; at < W / 14; at++) {
    const chance = (at * 7919 + layer * 104_729) % 997;
    ctx.fillStyle = chance % 3 ? tint("shadow", 0.2) : tint("text", 0.13);
    disc(ctx, (chance * 31) % W, TOP + layer * height + 4 + (chance % (height - 8)), 0.8 + (chance % 5) * 0.45);
    ctx.fill();
  }
}

/** The trowel on the floor of the pit. */
function digger({ ctx, W }: Drawing, floor: number) {
  ctx.strokeStyle = INK.accent;
  ctx.lineWidth = 2;
  ctx.beginPath();
  ctx.moveTo(10, floor);
  ctx.lineTo(W - 10, floor);
  ctx.stroke();
  ctx.save();
  ctx.translate(W - 38, floor - 3);
  ctx.rotate(-0.5);
  ctx.fillStyle = "#d9d2c4";
  ctx.beginPath();
  ctx.moveTo(-12, 0);
  ctx.lineTo(2, -5);
  ctx.lineTo(2, 5);
  ctx.fill();
  ctx.fillStyle = INK.accent;
  ctx.fillRect(2, -1.5, 4, 3);
  ctx.fillRect(6, -3, 12, 6);
  ctx.restore();
}
