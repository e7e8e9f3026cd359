import type { FigureData } from "#content/book/figures.ts";
import { labelsOn } from "../reading/labels.ts";
import type { Build } from "./kit/build.ts";
import { readout, slider } from "./kit/controls.ts";
import { canvasText, type Drawing, disc, sheet } from "./kit/drawing.ts";
import { INK, tint } from "./kit/ink.ts";
import { stackNames } from "./kit/names.ts";
import { latest, yearText } from "./rules/years.ts";

const AXIS = 270;
const NAMES = { font: "serif", size: 16 } as const;
const YEARS = { size: 13 } as const;
/** What the net of years may be drawn in. */
const STEPS = [10, 50, 100, 500];

/** A span of years; whatever has happened by the chosen one stands there. */
export const timeline: Build<FigureData["timeline"]> = (stage, controls, { title, span: [from, to], events }) => {
  const notes = new Map(events.map((event) => [event, `${event.name} — ${event.note}`]));
  const asks = "Move the slider, and the years go by.";
  const line = readout(asks, [...notes.values()]);
  let way = 0;
  const yearAt = (share: number) => from + share * (to - from);
  controls.append(
    slider("Year", {
      min: 0,
      max: 1,
      step: 0.001,
      value: 0,
      format: (share) => yearText(yearAt(share)),
      onInput(share) {
        way = share;
        line.set(notes.get(latest(events, yearAt(share))!) ?? asks);
      },
    }),
    line,
  );
  const years = events.map(({ year }) => (from < 0 && to > 0 ? yearText(year) : String(Math.abs(year))));
  let names: { x: number; row: number }[] = [];
  let dates: { x: number; row: number }[] = [];
  const xOf = (year: number, W: number) => 24 + ((W - 48) * (year - from)) / (to - from);

  return sheet(stage, {
    title,
    lay(drawing) {
      const at = (row: number) => xOf(events[row]!.year, drawing.W);
      names = stackNames(
        drawing,
        events.map(({ name }, row) => ({ name, x: at(row) })),
        NAMES,
      );
      dates = stackNames(
        drawing,
        years.map((name, row) => ({ name, x: at(row) })),
        YEARS,
      );
    },
    draw(drawing) {
      const { ctx, W, letters } = drawing;
      const now = yearAt(way);
      axis(drawing, now);
      const rowHigh = Math.min(30 * letters, (AXIS - 90) / Math.max(...names.map(({ row }) => row + 1)));
      const isReached = events.map(({ year }) => year <= now);
      const last = isReached.lastIndexOf(true);
      if (labelsOn())
        for (const [at, { row }] of names.entries())
          if (isReached[at]) {
            const x = xOf(events[at]!.year, W);
            ctx.strokeStyle = tint("accent", at === last ? 0.9 : 0.35);
            ctx.lineWidth = 1;
            ctx.beginPath();
            ctx.moveTo(x, AXIS);
            ctx.lineTo(x, AXIS - 16 - row * rowHigh);
            ctx.stroke();
          }
      for (const [at, { year, name }] of events.entries()) {
        disc(ctx, xOf(year, W), AXIS, isReached[at] ? 6 : 4);
        ctx.fillStyle = at === last ? INK.highlight : isReached[at] ? INK.accent : "#5b5040";
        ctx.fill();
        if (!isReached[at] || !labelsOn()) continue;
        const color = at === last ? INK.highlight : INK.text;
        canvasText(drawing, name, names[at]!.x, AXIS - 22 - names[at]!.row * rowHigh, {
          ...NAMES,
          align: "center",
          color,
          halo: true,
        });
        canvasText(drawing, years[at]!, dates[at]!.x, AXIS + 26 + dates[at]!.row * 20 * letters, {
          ...YEARS,
          align: "center",
          color: at === last ? INK.highlight : INK.muted,
        });
      }
      canvasText(drawing, yearText(now), W / 2, 44, { font: "serif", size: 30, align: "center", color: INK.highlight });
      return false;
    },
  });

  function axis({ ctx, W }: Drawing, now: number) {
    const step = STEPS.find((years) => (to - from) / years < 24) ?? 1000;
    ctx.lineWidth = 1;
    ctx.strokeStyle = tint("text", 0.22);
    ctx.beginPath();
    for (let year = Math.ceil(from / step) * step; year <= to; year += step) {
      ctx.moveTo(xOf(year, W), AXIS - 5);
      ctx.lineTo(xOf(year, W), AXIS + 5);
    }
    ctx.stroke();
    const here = xOf(now, W);
    for (const [end, color] of [
      [W - 24, tint("text", 0.25)],
      [here, INK.accent],
    ] as const) {
      ctx.strokeStyle = color;
      ctx.lineWidth = 3;
      ctx.beginPath();
      ctx.moveTo(24, AXIS);
      ctx.lineTo(end, AXIS);
      ctx.stroke();
    }
    ctx.strokeStyle = INK.highlight;
    ctx.lineWidth = 2;
    ctx.beginPath();
    ctx.moveTo(here, 62);
    ctx.lineTo(here, AXIS + 14);
    ctx.stroke();
  }
};
