import { whenIdle } from "#common/when-idle.ts";
import type { FigureData } from "#content/book/figures.ts";
import { labelsOn } from "../reading/labels.ts";
import { isStill } from "../still.ts";
import { loadCoast } from "./coast.ts";
import type { Build } from "./kit/build.ts";
import { readout } from "./kit/controls.ts";
import { canvasText, type Drawing, disc, sheet } from "./kit/drawing.ts";
import { INK, tint } from "./kit/ink.ts";
import { type Placed, placeNames } from "./kit/names.ts";
import { pressable } from "./kit/pressable.ts";
import { drawGround, type Fitted, fitted } from "./map.ts";

type Spot = readonly [x: number, y: number];

const ASKS = "Routes draw themselves over time — tap a site marker.";
const NAMES = { font: "mono", size: 12.5 } as const;

/** Dated routes on a map, and places to be pressed. */
export const mapplot: Build<FigureData["mapplot"]> = (stage, controls, { title, routes, sites }) => {
  const notes = sites.map(({ name, note }) => `${name} — ${note}`);
  const line = readout(ASKS, notes);
  const ground = document.createElement("canvas");
  let chosen: number | undefined;
  let ways: Spot[][] = [];
  let spots: Spot[] = [];
  let names: Placed[] = [];
  let callOff = () => {};
  /** The land may come a moment later: somebody waits for the page's text. Without it, routes and places still stand. */
  const layGround = (drawing: Drawing, map: Fitted, redraw: () => void) => {
    callOff();
    callOff = whenIdle(async () => {
      const coast = await loadCoast("fine").catch(() => []);
      if (!drawing.canvas.isConnected) return;
      drawGround(ground, drawing, map, coast);
      redraw();
    });
  };

  const places = pressable(
    stage,
    sites.map(({ name }) => name),
    (at) => {
      chosen = at;
      places.choose(at);
      line.set(at === undefined ? ASKS : notes[at]!);
    },
  );
  controls.append(line);

  const stop = sheet(stage, {
    title,
    lay(drawing, redraw) {
      const map = fitted([...routes.flat(), ...sites.map(({ at }) => at)], drawing.W, drawing.H);
      ways = routes.map((route) => route.map(map.place));
      spots = sites.map(({ at }) => map.place(at));
      names = placeNames(
        drawing,
        sites.map(({ name }, at) => ({ name, at: spots[at]! })),
        NAMES,
      );
      places.place(spots);
      layGround(drawing, map, redraw);
    },
    draw(drawing, _dt, t) {
      const { ctx, W, H } = drawing;
      ctx.drawImage(ground, 0, 0, W, H);
      ctx.lineWidth = 2;
      ctx.setLineDash([5, 4]);
      for (const [at, way] of ways.entries()) {
        const drawn = isStill() ? 1 : Math.min(1, (0.15 * t + 0.1 * at) % 1.4);
        ctx.strokeStyle = at % 2 ? INK.good : INK.accent;
        ctx.stroke(beginOf(way, drawn * (way.length - 1)));
      }
      ctx.setLineDash([]);
      for (const [at, [x, y]] of spots.entries()) {
        const isChosen = at === chosen;
        disc(ctx, x, y, 5);
        ctx.fillStyle = isChosen ? INK.highlight : INK.warm;
        ctx.fill();
        disc(ctx, x, y, 9 + 2 * Math.sin(2.4 * t + at));
        ctx.strokeStyle = isChosen ? INK.highlight : tint("warm", 0.5);
        ctx.stroke();
      }
      if (!labelsOn()) return;
      for (const [at, { x, y }] of names.entries())
        canvasText(drawing, sites[at]!.name, x, y, {
          ...NAMES,
          color: at === chosen ? INK.highlight : INK.text,
          halo: true,
        });
    },
  });
  return () => {
    callOff();
    stop();
    places.stop();
  };
};

/** A way from its first point on, so many of its parts long. */
function beginOf(way: readonly Spot[], parts: number): Path2D {
  const path = new Path2D();
  const whole = Math.floor(parts);
  for (const [x, y] of way.slice(0, whole + 1)) path.lineTo(x, y);
  const [from, to] = [way[whole], way[whole + 1]];
  const share = parts - whole;
  if (from && to) path.lineTo(from[0] + (to[0] - from[0]) * share, from[1] + (to[1] - from[1]) * share);
  return path;
}
