import type { FigureData } from "#content/book/figures.ts";
import { labelsOn } from "../reading/labels.ts";
import type { Build } from "./kit/build.ts";
import { percent, pushButton, readout, slider } from "./kit/controls.ts";
import { canvasText, type Drawing, sheet } from "./kit/drawing.ts";
import { INK, tint } from "./kit/ink.ts";
import { PLANTS } from "./plants.ts";
import { grow, type Weather, weatherOf, YIELD } from "./rules/field.ts";

const SKY = 92;
const BED = 72;
const FAILS = { drought: "drought — the field fails", flood: "flood — roots drown" };
const SOIL: Readonly<Record<Weather, string>> = { drought: "#6b563a", good: "#3f301c", flood: "#2b2a28" };

/** A field that answers the rain. */
export const cropfield: Build<FigureData["cropfield"]> = (stage, controls, { title, crop, plant, note }) => {
  let rain = 0.5;
  let growth = 0;
  const state = () => {
    const weather = weatherOf(rain);
    return weather === "good" ? (growth > 0.9 ? "harvest ready" : "growing…") : FAILS[weather];
  };
  const tell = (says: string, fallen = rain, grown = growth) =>
    `Rain ${percent(fallen)} · growth ${percent(grown)} (${says}). ${note}`;
  const line = readout("Set the rains, then watch the field answer.", [tell(FAILS.drought, 1, 1)]);
  controls.append(
    slider("Rainfall", {
      min: 0,
      max: 1,
      step: 0.01,
      value: rain,
      format: percent,
      onInput(value) {
        rain = value;
      },
    }),
    pushButton("Sow again", () => {
      growth = 0;
    }),
    line,
  );

  /** One plant of a row, drawn once for all of them. */
  const seedbed = document.createElement("canvas");
  const nursery = seedbed.getContext("2d")!;

  return sheet(stage, {
    title,
    lay({ canvas, W }) {
      const ratio = canvas.width / W;
      seedbed.width = seedbed.height = BED * ratio;
      nursery.scale(ratio, ratio);
    },
    draw(drawing, dt, t) {
      const { ctx, W, H } = drawing;
      growth = grow(growth, rain, dt);
      const weather = weatherOf(rain);
      ctx.fillStyle = SOIL[weather];
      ctx.fillRect(0, SKY, W, H);
      for (let furrow = 0; furrow < 6; furrow++) row(drawing, furrow, t);
      streaks(drawing, rain, t);
      if (labelsOn()) {
        canvasText(drawing, state(), W / 2, 32, {
          font: "serif",
          size: 17,
          align: "center",
          color: weather === "good" ? INK.good : "#ea8471",
          halo: true,
        });
        canvasText(drawing, crop, W / 2, 56, { align: "center", color: INK.text, halo: true });
      }
      line.set(tell(state()));
      return Math.abs(YIELD[weather] - growth) > 0.004 || (rain ? undefined : false);
    },
  });

  function row({ ctx, W }: Drawing, furrow: number, t: number) {
    const weather = weatherOf(rain);
    const y = SKY + 44 + 50 * furrow;
    ctx.lineCap = "round";
    ctx.lineWidth = 13;
    ctx.strokeStyle = weather === "drought" ? "#7b6646" : "#57422a";
    ctx.beginPath();
    ctx.moveTo(-8, y + 2);
    ctx.lineTo(W + 8, y + 2);
    ctx.stroke();
    if (weather === "flood") {
      ctx.lineWidth = 9;
      ctx.strokeStyle = tint("water", 0.5);
      ctx.beginPath();
      ctx.moveTo(-8, y + 7);
      ctx.lineTo(W + 8, y + 7);
      ctx.stroke();
    }
    const green =
      weather === "flood" ? "#7a7a4a" : weather === "drought" ? "#a8935a" : growth > 0.6 ? INK.good : "#8fa86a";
    nursery.clearRect(0, 0, BED, BED);
    PLANTS[plant](nursery, {
      x: BED / 2,
      y: BED - 14,
      height: 10 + 30 * growth,
      green,
      isRipe: growth > 0.8 && weather !== "flood",
      sway: (1 + growth) * Math.sin(1.3 * t + furrow),
    });
    for (let x = 18 + (furrow % 2) * 17; x < W; x += 34) {
      const size = 1 + 0.1 * Math.sin(0.11 * x + furrow);
      ctx.drawImage(seedbed, x - (BED / 2) * size, y - (BED - 14) * size, BED * size, BED * size);
    }
    ctx.lineCap = "butt";
  }
};

function streaks({ ctx, W }: Drawing, rain: number, t: number) {
  ctx.strokeStyle = tint("water", 0.75);
  ctx.lineWidth = 1.2;
  ctx.beginPath();
  const many = Math.floor((90 * rain * W) / 400);
  for (let drop = 0; drop < many; drop++) {
    const x = (97 * drop + 120 * t) % W;
    const y = (61 * drop + 330 * t) % (SKY + 14);
    ctx.moveTo(x, y);
    ctx.lineTo(x - 3, y - 12);
  }
  ctx.stroke();
}
