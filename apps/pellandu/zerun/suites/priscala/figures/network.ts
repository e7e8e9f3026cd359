import type { FigureData } from "#content/book/figures.ts";
import { labelsOn } from "../reading/labels.ts";
import type { Build } from "./kit/build.ts";
import { readout } from "./kit/controls.ts";
import { across, canvasText, type Drawing, disc, sheet } from "./kit/drawing.ts";
import { INK, tint } from "./kit/ink.ts";
import { type Box, type Placed, placeNames, placeOnLine } from "./kit/names.ts";
import { pressable } from "./kit/pressable.ts";

const ASKS = "Commodities flow along the network — tap a place.";
const NAMES = { font: "serif", size: 15 } as const;
const GOODS = { size: 11.5 } as const;

/** Places and what travels between them. */
export const network: Build<FigureData["network"]> = (stage, controls, { title, nodes, edges }) => {
  const notes = nodes.map(({ name, note }, at) => `${name} — ${note}.${tradeOf(at)}`);
  const line = readout(ASKS, notes);
  let chosen: number | undefined;
  let spots: [x: number, y: number][] = [];
  let names: Placed[] = [];
  let goods: (Placed | undefined)[] = [];
  const places = pressable(
    stage,
    nodes.map(({ name }) => name),
    (at) => {
      chosen = at;
      places.choose(at);
      if (drawn) lay(drawn);
      line.set(at === undefined ? ASKS : notes[at]!);
    },
  );
  controls.append(line);

  /** What comes and goes there, for the sentence below: on a small screen not every line has room for its goods. */
  function tradeOf(at: number): string {
    const got = edges.filter(([, to]) => to === at).map(([from, , what]) => `${what} from ${nodes[from]!.name}`);
    const sent = edges.filter(([from]) => from === at).map(([, to, what]) => `${what} to ${nodes[to]!.name}`);
    return [got.length && ` In: ${got.join("; ")}.`, sent.length && ` Out: ${sent.join("; ")}.`]
      .filter(Boolean)
      .join("");
  }

  const touches = (edge: number) => chosen !== undefined && edges[edge]!.slice(0, 2).includes(chosen);
  let drawn: Drawing | undefined;
  function lay(drawing: Drawing) {
    drawn = drawing;
    spots = nodes.map(({ at: [x, y] }) => [across(drawing, x), y]);
    const taken: Box[] = [];
    names = placeNames(
      drawing,
      nodes.map(({ name }, at) => ({ name, at: spots[at]! })),
      NAMES,
      { gap: 13, taken },
    );
    goods = [];
    // What belongs to the chosen place has the first choice.
    for (const isFirst of [true, false])
      for (const [at, [from, to, what]] of edges.entries())
        if (touches(at) === isFirst) goods[at] = placeOnLine(drawing, what, [spots[from]!, spots[to]!], GOODS, taken);
    places.place(spots);
  }

  const stop = sheet(stage, {
    title,
    lay,
    draw(drawing, _dt, t) {
      const { ctx } = drawing;
      for (const [at, [from, to]] of edges.entries()) {
        const [a, b] = [spots[from]!, spots[to]!];
        ctx.beginPath();
        ctx.moveTo(...a);
        ctx.lineTo(...b);
        ctx.lineWidth = touches(at) ? 2.5 : 1.4;
        ctx.strokeStyle = tint("warm", touches(at) ? 0.8 : 0.4);
        ctx.stroke();
        ctx.fillStyle = touches(at) ? INK.highlight : INK.accent;
        for (let good = 0; good < 3; good++) {
          const way = (0.12 * t + good / 3 + 0.13 * at) % 1;
          disc(ctx, a[0] + (b[0] - a[0]) * way, a[1] + (b[1] - a[1]) * way, 2.8);
          ctx.fill();
        }
      }
      for (const [at, [x, y]] of spots.entries()) {
        disc(ctx, x, y, (nodes[at]!.big ? 11 : 7) * (1 + 0.12 * Math.sin(2 * t + at)));
        ctx.fillStyle = at === chosen ? INK.highlight : INK.accent;
        ctx.fill();
        ctx.lineWidth = at === chosen ? 3 : 1.5;
        ctx.strokeStyle = at === chosen ? INK.text : tint("shadow", 0.7);
        ctx.stroke();
      }
      if (!labelsOn()) return;
      for (const [at, place] of goods.entries())
        if (place)
          canvasText(drawing, edges[at]![2], place.x, place.y, {
            ...GOODS,
            color: touches(at) ? INK.highlight : INK.muted,
            halo: true,
          });
      for (const [at, { x, y }] of names.entries())
        canvasText(drawing, nodes[at]!.name, x, y, {
          ...NAMES,
          color: at === chosen ? INK.highlight : INK.text,
          halo: true,
        });
    },
  });
  return () => {
    stop();
    places.stop();
  };
};
