import type { FigureData } from "#content/book/figures.ts";
import { labelsOn } from "../reading/labels.ts";
import type { Build } from "./kit/build.ts";
import { percent, pushButton, readout, slider } from "./kit/controls.ts";
import { canvasLines, canvasText, type Drawing, sheet } from "./kit/drawing.ts";
import { INK, tint } from "./kit/ink.ts";
import { lacking, MOST, SETTLERS, type Supplies, settle, sizeOf } from "./rules/town.ts";

const HOUSE = 90;
const WIDE = 18;
const DEEP = 15;
/** What leaves one city with less, in the words of whoever lives there. */
const WITHOUT = { granaries: "grain", wells: "water" } as const;

/** A city of flat roofs that fills and empties with its granaries and wells. */
export const demography: Build<FigureData["demography"]> = (stage, controls, { title, city, note }) => {
  const supplies: Supplies = { granaries: 0.6, wells: 0.6 };
  let people = SETTLERS;
  /** All places for a house, the back row first, each with its rank from the middle outward. */
  let plots: { x: number; y: number; rank: number }[] = [];
  const line = readout(
    `Enough grain and water: people come. ${note}`,
    (["granaries", "wells"] as const).map((lacks) => `${fate(lacks, 0)} ${note}`),
  );
  const range = { min: 0, max: 1, step: 0.01, value: 0.6, format: percent };
  controls.append(
    slider("Granaries", {
      ...range,
      onInput(value) {
        supplies.granaries = value;
      },
    }),
    slider("Wells & drains", {
      ...range,
      onInput(value) {
        supplies.wells = value;
      },
    }),
    pushButton("Resettle", () => {
      people = SETTLERS;
    }),
    line,
  );

  return sheet(stage, {
    title,
    lay({ W }) {
      plots = plotsOn(W);
    },
    draw(drawing, dt) {
      const { ctx, W } = drawing;
      const before = people;
      people = settle(people, supplies, dt);
      const lacks = lacking(supplies);
      const trend = settle(people, supplies, 0.02) - people;
      ctx.beginPath();
      ctx.ellipse(W / 2, 214, Math.min(W / 2 - 8, 236), 108, 0, 0, 7);
      ctx.fillStyle = "#2a2217";
      ctx.fill();
      const houses = Math.round(people / HOUSE);
      for (const plot of plots) if (plot.rank < houses) house(ctx, plot);
      const state = lacks ? (trend < 0 ? "crisis — the city shrinks" : `too little ${WITHOUT[lacks]}`) : sizeOf(people);
      canvasLines(
        drawing,
        `${city}: ${Math.round(people)} people — ${state}`,
        { x: W / 2, y: 18, width: W - 32 },
        {
          font: "serif",
          size: 17,
          align: "center",
          color: lacks ? "#ea8471" : INK.highlight,
        },
      );
      store(drawing, W / 2 - 84, supplies.granaries, INK.accent, "granaries");
      store(drawing, W / 2 + 84, supplies.wells, INK.water, "wells");
      line.set(`${fate(lacks, trend)} ${note}`);
      return Math.abs(people - before) > 0.01;
    },
  });
};

function fate(lacks: keyof Supplies | undefined, trend: number): string {
  if (!lacks) return trend > 0 ? "Enough grain and water: people come." : "Enough grain and water: people stay.";
  return `Too little ${WITHOUT[lacks]}: ${trend < 0 ? "people leave" : "only a few can live here"}.`;
}

/** Enough for the largest city, in rows that fit the paper, as a town grows: around its middle. */
function plotsOn(W: number): { x: number; y: number; rank: number }[] {
  const most = Math.round(MOST / HOUSE);
  const spots: { x: number; y: number; far: number }[] = [];
  for (let row = -7; row <= 7; row++)
    for (let column = -14; column <= 14; column++) {
      const x = (column + (row % 2 ? 0.5 : 0)) * (WIDE + 1);
      const y = row * DEEP;
      if (Math.abs(x) < W / 2 - 30) spots.push({ x: W / 2 + x, y: 206 + y, far: Math.hypot(x * 0.62, y * 1.25) });
    }
  const near = spots.toSorted((a, b) => a.far - b.far).slice(0, most);
  return near.map(({ x, y }, rank) => ({ x, y, rank })).toSorted((a, b) => a.y - b.y);
}

/** Built wall to wall, of clay. */
function house(ctx: CanvasRenderingContext2D, { x, y, rank }: { x: number; y: number; rank: number }) {
  const high = 11 + (rank % 4) * 1.5;
  const left = x - WIDE / 2;
  ctx.fillStyle = rank % 3 ? "#7d6033" : "#8a6a3b";
  ctx.fillRect(left, y - high, WIDE, high);
  ctx.fillStyle = rank % 3 ? "#b08d55" : "#c09a60";
  ctx.beginPath();
  ctx.moveTo(left, y - high);
  ctx.lineTo(left + 4, y - high - 8);
  ctx.lineTo(left + WIDE + 2, y - high - 8);
  ctx.lineTo(left + WIDE, y - high);
  ctx.fill();
  ctx.fillStyle = tint("shadow", 0.55);
  if (rank % 2) ctx.fillRect(left + 8, y - high - 6, 5, 3);
  ctx.fillRect(left, y - high, 1, high);
}

/** A vessel as full as its slider says. */
function store(drawing: Drawing, x: number, share: number, color: string, name: string) {
  const { ctx } = drawing;
  const [top, high, half] = [334, 34, 30];
  ctx.beginPath();
  ctx.moveTo(x - half, top);
  ctx.quadraticCurveTo(x - half - 3, top + high, x - half + 12, top + high);
  ctx.lineTo(x + half - 12, top + high);
  ctx.quadraticCurveTo(x + half + 3, top + high, x + half, top);
  ctx.save();
  ctx.clip();
  ctx.fillStyle = tint("shadow", 0.6);
  ctx.fillRect(x - half - 4, top, 2 * half + 8, high);
  ctx.fillStyle = color;
  ctx.fillRect(x - half - 4, top + high * (1 - share), 2 * half + 8, high * share);
  ctx.restore();
  ctx.strokeStyle = tint("text", 0.5);
  ctx.lineWidth = 1.5;
  ctx.stroke();
  if (labelsOn()) canvasText(drawing, name, x, top + high + 18, { align: "center" });
}
