import type { FigureData } from "#content/book/figures.ts";
import { labelsOn } from "../reading/labels.ts";
import type { Build } from "./kit/build.ts";
import { readout, slider } from "./kit/controls.ts";
import { canvasLines, canvasText, disc, fittingSize, roundRect, sheet } from "./kit/drawing.ts";
import { INK, tint } from "./kit/ink.ts";
import type { Box } from "./kit/names.ts";
import { areas } from "./kit/pressable.ts";
import { digitsOf, highest, numberAt, PLACES, shareOf } from "./rules/places.ts";

const TOP = 104;
const HIGH = 176;

/** A number in four places. One more in a place that is full moves on to the next. */
export const numeral: Build<FigureData["numeral"]> = (stage, controls, { title, base, symbols, note }) => {
  let value = 1;
  let boxes: Box[] = [];
  const worth = Array.from({ length: PLACES }, (_, at) => base ** (PLACES - 1 - at));
  const tell = () => {
    const parts = digitsOf(value, base).flatMap((digit, at) => (digit ? [`${digit} × ${worth[at]}`] : []));
    return `${value} = ${parts.join(" + ")}. ${note}`;
  };
  const longest = `${highest(base)} = ${worth.map((place) => `${base - 1} × ${place}`).join(" + ")}. ${note}`;
  const line = readout(tell(), [longest]);
  const places = areas(
    stage,
    worth.map((place) => `${place} more`),
    (at) => {
      value = Math.min(highest(base), value + worth[at]!);
      range.set(shareOf(value, base));
      line.set(tell());
    },
  );
  const range = slider("Value", {
    min: 0,
    max: 1,
    step: 0.001,
    value: 0,
    format: (share) => String(numberAt(share, base)),
    onInput(share) {
      value = numberAt(share, base);
      line.set(tell());
    },
  });
  controls.append(range, line);

  return sheet(stage, {
    title,
    lay({ W }) {
      const wide = Math.min(150, (W - 12) / PLACES);
      boxes = worth.map((_, at) => ({
        x: W / 2 + (at - PLACES / 2) * wide + 4,
        y: TOP,
        width: wide - 8,
        height: HIGH,
      }));
      places.place(boxes);
    },
    draw(drawing) {
      const { ctx, W } = drawing;
      canvasText(drawing, `${value} in base ${base}`, W / 2, 48, {
        font: "serif",
        size: 22,
        align: "center",
        color: INK.highlight,
      });
      for (const [at, digit] of digitsOf(value, base).entries()) {
        const { x, y, width, height } = boxes[at]!;
        roundRect(ctx, x, y, width, height, 10);
        ctx.fillStyle = tint("text", 0.06);
        ctx.fill();
        ctx.strokeStyle = digit ? INK.accent : tint("text", 0.18);
        ctx.lineWidth = 1;
        ctx.stroke();
        ctx.fillStyle = digit ? INK.highlight : INK.muted;
        SIGNS[symbols](ctx, digit, boxes[at]!);
        if (!labelsOn()) continue;
        const part = `${digit} × ${worth[at]}`;
        canvasText(drawing, part, x + width / 2, y + height + 24, {
          size: fittingSize(drawing, part, width - 2, { size: 13 }),
          align: "center",
          color: digit ? INK.text : INK.muted,
        });
      }
      if (labelsOn())
        canvasLines(
          drawing,
          "tap a place: one more there",
          { x: W / 2, y: 340, width: W - 32 },
          { size: 13, align: "center" },
        );
      return false;
    },
  });
};

type Sign = (ctx: CanvasRenderingContext2D, digit: number, box: Box) => void;

const dots: Sign = (ctx, digit, { x, y, width, height }) => {
  const [middle, apart] = [x + width / 2, Math.min(28, width / 3.4)];
  if (!digit) {
    ctx.lineWidth = 2;
    ctx.strokeStyle = tint("text", 0.4);
    ctx.beginPath();
    ctx.ellipse(middle, y + height / 2, 9, 13, 0, 0, 7);
    ctx.stroke();
    return;
  }
  for (let dot = 0; dot < digit; dot++) {
    disc(
      ctx,
      middle + apart * ((dot % 3) - 1),
      y + height / 2 + 34 * (Math.floor(dot / 3) - 1),
      Math.min(8, apart / 3),
    );
    ctx.fill();
  }
};

/** A dot for one, a bar for five, a shell for nothing. */
const bars: Sign = (ctx, digit, { x, y, width, height }) => {
  const middle = x + width / 2;
  if (!digit) return shell(ctx, middle, y + height / 2);
  const [fives, ones] = [Math.floor(digit / 5), digit % 5];
  const long = width * 0.66;
  const foot = y + height / 2 + (fives * 24 + (ones ? 24 : 0)) / 2;
  for (let bar = 0; bar < fives; bar++) {
    roundRect(ctx, middle - long / 2, foot - 24 * (bar + 1) + 7, long, 10, 3);
    ctx.fill();
  }
  for (let dot = 0; dot < ones; dot++) {
    disc(ctx, middle + (dot - (ones - 1) / 2) * (long / 4), foot - 24 * fives - 12, 5.5);
    ctx.fill();
  }
};

function shell(ctx: CanvasRenderingContext2D, x: number, y: number) {
  ctx.lineWidth = 1.8;
  ctx.strokeStyle = INK.muted;
  ctx.beginPath();
  ctx.ellipse(x, y, 25, 13, 0, 0, 7);
  for (const way of [-9, 0, 9]) {
    ctx.moveTo(x + way * 0.7, y - 11);
    ctx.quadraticCurveTo(x + way * 1.6, y, x + way * 0.7, y + 11);
  }
  ctx.stroke();
}

/** Corner wedges for tens, upright ones for ones. */
const cunei: Sign = (ctx, digit, { x, y, width }) => {
  const [tens, ones] = [Math.floor(digit / 10), digit % 10];
  const apart = width / 6;
  if (!digit) {
    disc(ctx, x + width / 2, y + 88, 2.5);
    ctx.fill();
  }
  for (let ten = 0; ten < tens; ten++) {
    const left = x + apart * (ten + 1);
    ctx.beginPath();
    ctx.moveTo(left, y + 42);
    ctx.lineTo(left + 13, y + 30);
    ctx.lineTo(left + 8, y + 42);
    ctx.lineTo(left + 13, y + 54);
    ctx.fill();
  }
  for (let one = 0; one < ones; one++) {
    const left = x + apart * ((one % 5) + 1);
    const top = y + 74 + 42 * Math.floor(one / 5);
    ctx.beginPath();
    ctx.moveTo(left - 6, top);
    ctx.lineTo(left + 6, top);
    ctx.lineTo(left + 1, top + 9);
    ctx.lineTo(left, top + 32);
    ctx.lineTo(left - 1, top + 9);
    ctx.fill();
  }
};

const SIGNS: Readonly<Record<FigureData["numeral"]["symbols"], Sign>> = { dots, bars, cunei };
