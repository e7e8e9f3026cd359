import type { FigureData } from "#content/book/figures.ts";
import { labelsOn } from "../reading/labels.ts";
import type { Build } from "./kit/build.ts";
import { capital, readout } from "./kit/controls.ts";
import { canvasLines, canvasText, type Drawing, roundRect, sheet } from "./kit/drawing.ts";
import { INK, tint } from "./kit/ink.ts";
import { areas } from "./kit/pressable.ts";

const CANAL = 78;
const DEEP = 30;
const FIELD = { top: 196, high: 92 };

/** A canal whose gates let the water out onto fields. */
export const waterflow: Build<FigureData["waterflow"]> = (stage, controls, { title, source, gates, fields }) => {
  const open = gates.map(() => true);
  /** How wet each field is, from dry to green. */
  const wet = gates.map(() => 1);
  const tell = (at: number, isOpen: boolean) =>
    `${capital(gates[at]!.name)} ${isOpen ? "open. Water comes to" : "shut. No more water for"} this field: ${fields[at]!.name}.`;
  const line = readout(
    "Tap a gate to open or close it. Water is life — share it.",
    gates.map((_, at) => tell(at, false)),
  );
  const columns = areas(
    stage,
    gates.map(({ name }, at) => `${name}: ${fields[at]!.name}`),
    (at) => {
      open[at] = !open[at];
      columns.choose((gate) => open[gate]!);
      line.set(tell(at, open[at]!));
    },
  );
  columns.choose(() => true);
  controls.append(line);
  let column = 0;
  const middleOf = (at: number, W: number) => W / 2 + column * (at - (gates.length - 1) / 2);

  return sheet(stage, {
    title,
    lay({ W }) {
      column = Math.min(150, (W - 8) / gates.length);
      columns.place(gates.map((_, at) => ({ x: middleOf(at, W) - column / 2, y: 34, width: column, height: 330 })));
    },
    draw(drawing, dt, t) {
      const { W } = drawing;
      for (const at of gates.keys()) {
        const way = (open[at] ? 1 : -1) * dt * 0.9;
        wet[at] = Math.min(1, Math.max(0, wet[at]! + way));
      }
      canal(drawing, t);
      for (const at of gates.keys()) branch(drawing, at, t);
      const watered = open.filter(Boolean).length;
      canvasText(drawing, `${watered} of ${gates.length} fields watered`, W / 2, 386, {
        font: "serif",
        size: 16,
        align: "center",
        color: watered === gates.length ? INK.good : INK.accent,
      });
      if (labelsOn()) canvasText(drawing, `${source} →`, 12, 22, { color: "#82ace3", size: 13 });
      return open.some((isOpen, at) => wet[at] !== Number(isOpen)) || undefined;
    },
  });

  /** What one gate takes, the next one lacks: behind each open one the water stands lower. */
  function canal({ ctx, W }: Drawing, t: number) {
    ctx.fillStyle = "#2a2217";
    ctx.fillRect(0, CANAL - 4, W, DEEP + 8);
    let left = 0;
    let level = DEEP;
    for (const at of [...gates.keys(), gates.length]) {
      const right = at < gates.length ? middleOf(at, W) : W;
      ctx.fillStyle = tint("water", 0.75);
      ctx.fillRect(left, CANAL + DEEP - level, right - left, level);
      left = right;
      if (open[at]) level -= 5;
    }
    ctx.fillStyle = tint("text", 0.4);
    for (let ripple = 0; ripple < W / 17; ripple++)
      ctx.fillRect(((53 * ripple + 60 * t) % (W + 8)) - 8, CANAL + 17 + ((ripple * 7) % 11), 8, 1.5);
  }

  function branch(drawing: Drawing, at: number, t: number) {
    const { ctx, W } = drawing;
    const x = middleOf(at, W);
    const isOpen = open[at]!;
    const [foot, high] = [CANAL + DEEP + 4, FIELD.top - CANAL - DEEP - 4];
    ctx.fillStyle = "#2a2217";
    ctx.fillRect(x - 10, foot, 20, high);
    // Water runs down to the field, and the last of it runs off.
    const run = Math.min(1, wet[at]! * 3) * high;
    ctx.fillStyle = tint("water", 0.7);
    ctx.fillRect(x - 8, isOpen ? foot : foot + high - run, 16, run);
    if (isOpen) {
      ctx.fillStyle = tint("text", 0.45);
      for (let drop = 0; drop < 4; drop++) {
        const way = (drop * 26 + 70 * t) % high;
        if (way < run) ctx.fillRect(x - 5 + ((drop * 7) % 9), foot + way, 1.5, 8);
      }
    }
    ctx.fillStyle = "#8f7f66";
    ctx.fillRect(x - 18, foot - 12, 5, 24);
    ctx.fillRect(x + 13, foot - 12, 5, 24);
    roundRect(ctx, x - 15, isOpen ? foot - 24 : foot - 6, 30, 13, 3);
    ctx.fillStyle = isOpen ? INK.good : INK.alarm;
    ctx.fill();
    field(drawing, at, x);
    if (!labelsOn()) return;
    const room = column - 6;
    canvasLines(
      drawing,
      gates[at]!.name,
      { x, y: 70, width: room, at: 1 },
      { align: "center", color: isOpen ? INK.good : INK.muted },
    );
    canvasLines(
      drawing,
      fields[at]!.name,
      { x, y: FIELD.top + FIELD.high + 8, width: room },
      {
        font: "serif",
        size: 14,
        align: "center",
        color: isOpen ? INK.text : INK.muted,
      },
    );
  }

  function field({ ctx }: Drawing, at: number, x: number) {
    const wide = column - 10;
    const green = wet[at]!;
    roundRect(ctx, x - wide / 2, FIELD.top, wide, FIELD.high, 8);
    ctx.fillStyle = "#4a3820";
    ctx.fill();
    ctx.fillStyle = tint("good", 0.22 * green);
    ctx.fill();
    ctx.strokeStyle = open[at] ? INK.good : tint("text", 0.2);
    ctx.lineWidth = 1;
    ctx.stroke();
    ctx.lineWidth = 2;
    for (let furrow = 0; furrow < 5; furrow++) {
      const y = FIELD.top + 17 + 16 * furrow;
      ctx.strokeStyle = tint("shadow", 0.35);
      ctx.beginPath();
      ctx.moveTo(x - wide / 2 + 6, y);
      ctx.lineTo(x + wide / 2 - 6, y);
      ctx.stroke();
      ctx.strokeStyle = green > 0.5 ? INK.good : "#a8935a";
      ctx.beginPath();
      for (let plant = x - wide / 2 + 10; plant < x + wide / 2 - 6; plant += 8) {
        ctx.moveTo(plant, y);
        ctx.lineTo(plant + (green > 0.5 ? 1 : 3), y - 4 - 6 * green);
      }
      ctx.stroke();
    }
  }
};
