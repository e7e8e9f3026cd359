import type { FigureData } from "#content/book/figures.ts";
import { labelsOn } from "../reading/labels.ts";
import type { Build } from "./kit/build.ts";
import { capital, percent, readout, slider } from "./kit/controls.ts";
import { canvasLines, canvasText, type Drawing, disc, roundRect, sheet } from "./kit/drawing.ts";
import { INK, tint } from "./kit/ink.ts";
import { heat, heatOf } from "./rules/fire.ts";

const TOP = 78;
const HEARTH = 344;
/** Where a pit is dug. */
const GROUND = 214;

/** A smelting furnace in section, whose fire people feed with air and charcoal. */
export const furnace: Build<FigureData["furnace"]> = (stage, controls, { title, ...cfg }) => {
  const { hearth, metal, smeltPoint, mark, product, note } = cfg;
  const isPit = hearth === "pit";
  /** Where what has melted gathers. */
  const floor = isPit ? 310 : HEARTH - 6;
  const fed = { air: 0.4, charcoal: 0.7 };
  let temperature = 20;
  const melts = `${capital(metal)} smelts! ${note}`;
  const tooCold = `Too cold for ${metal} — needs ${smeltPoint}°C. Balance air and charcoal.`;
  const heating = `It gets hotter: ${metal} needs ${smeltPoint}°C.`;
  const line = readout(tooCold, [melts]);
  const range = { min: 0, max: 1, step: 0.01, format: percent };
  controls.append(
    slider(isPit ? "Air" : "Bellows (air)", {
      ...range,
      value: fed.air,
      onInput(value) {
        fed.air = value;
      },
    }),
    slider("Charcoal", {
      ...range,
      value: fed.charcoal,
      onInput(value) {
        fed.charcoal = value;
      },
    }),
    line,
  );

  return sheet(stage, {
    title,
    draw(drawing, dt, t) {
      temperature = heat(temperature, fed.air, fed.charcoal, dt);
      const isHot = temperature > smeltPoint;
      line.set(isHot ? melts : heatOf(fed.air, fed.charcoal) > smeltPoint ? heating : tooCold);
      const x = drawing.W / 2 - 20;
      shaft(drawing, x, t, isHot);
      breath(drawing, x, t);
      thermometer(drawing, x + 104, isHot);
      if (labelsOn()) {
        canvasText(drawing, "ore + charcoal charge", x, isPit ? GROUND - 84 : TOP - 22, { align: "center" });
        canvasText(drawing, isPit ? "blowpipe" : "tuyère", x - 150, isPit ? 166 : 334);
        if (isHot)
          canvasText(drawing, product, x, HEARTH + 42, {
            font: "serif",
            size: 16,
            align: "center",
            color: INK.highlight,
          });
      }
      return Math.abs(heatOf(fed.air, fed.charcoal) - temperature) > 2 || undefined;
    },
  });

  function shaft({ ctx }: Drawing, x: number, t: number, isHot: boolean) {
    const share = Math.min(1, temperature / smeltPoint);
    walls(ctx, x);
    ctx.save();
    ctx.clip();
    ctx.fillStyle = "#17100a";
    ctx.fillRect(x - 80, TOP, 160, 280);
    const reach = 66 + 90 * share + 8 * Math.sin(7 * t) * share;
    const glow = ctx.createRadialGradient(x, floor - 30, 6, x, floor - 30, reach);
    glow.addColorStop(0, share > 0.95 ? INK.core : INK.highlight);
    glow.addColorStop(0.4, INK.warm);
    glow.addColorStop(1, tint("warm", 0));
    ctx.globalAlpha = 0.25 + 0.75 * share;
    ctx.fillStyle = glow;
    ctx.fillRect(x - 80, TOP, 160, 280);
    ctx.globalAlpha = 1;
    charge(ctx, x, share);
    if (isHot) {
      ctx.beginPath();
      ctx.ellipse(x, floor, (isPit ? 22 : 34) + 2 * Math.sin(5 * t), isPit ? 7 : 11, 0, 0, 7);
      ctx.fillStyle = INK.highlight;
      ctx.fill();
      ctx.strokeStyle = INK.warm;
      ctx.lineWidth = 2;
      ctx.stroke();
    }
    ctx.restore();
  }

  /** Draws what holds the fire, and leaves the path of its inside. */
  function walls(ctx: CanvasRenderingContext2D, x: number) {
    if (isPit) {
      ctx.fillStyle = "#4a3820";
      ctx.fillRect(x - 112, GROUND, 206, HEARTH + 12 - GROUND);
      ctx.fillStyle = tint("accent", 0.3);
      ctx.fillRect(x - 112, GROUND, 206, 1);
      ctx.beginPath();
      ctx.moveTo(x - 72, GROUND);
      ctx.bezierCurveTo(x - 74, HEARTH + 10, x + 74, HEARTH + 10, x + 72, GROUND);
      ctx.strokeStyle = "#7a4a2c";
      ctx.lineWidth = 9;
      ctx.stroke();
      // What was heaped up lies above the ground.
      ctx.quadraticCurveTo(x, GROUND - 62, x - 72, GROUND);
      return;
    }
    ctx.beginPath();
    ctx.moveTo(x - 58, TOP);
    ctx.lineTo(x + 58, TOP);
    ctx.quadraticCurveTo(x + 84, 220, x + 88, HEARTH + 14);
    ctx.lineTo(x - 88, HEARTH + 14);
    ctx.quadraticCurveTo(x - 84, 220, x - 58, TOP);
    ctx.fillStyle = "#5a3a22";
    ctx.fill();
    ctx.strokeStyle = tint("text", 0.25);
    ctx.lineWidth = 1;
    ctx.stroke();
    ctx.beginPath();
    ctx.moveTo(x - 38, TOP);
    ctx.lineTo(x + 38, TOP);
    ctx.quadraticCurveTo(x + 60, 220, x + 62, HEARTH);
    ctx.lineTo(x - 62, HEARTH);
    ctx.quadraticCurveTo(x - 60, 220, x - 38, TOP);
  }

  /** The ore, and as much charcoal as somebody has filled in. */
  function charge(ctx: CanvasRenderingContext2D, x: number, share: number) {
    const coals = Math.round(34 * fed.charcoal);
    for (let at = 0; at < coals; at++) {
      disc(ctx, x - 46 + ((at * 37) % 92), floor - 6 - at * (isPit ? 3.4 : 5.4) - ((at * 13) % 7), 6.5);
      ctx.fillStyle = at < coals * share * 0.8 ? "#a8482a" : "#2b2420";
      ctx.fill();
      ctx.strokeStyle = tint("shadow", 0.7);
      ctx.lineWidth = 1;
      ctx.stroke();
    }
    for (let at = 0; at < 8; at++) {
      disc(ctx, x - 27 + 18 * (at % 4), (isPit ? GROUND - 12 : 118) + 17 * Math.floor(at / 4), 7);
      ctx.fillStyle = share === 1 ? INK.highlight : "#8b7a62";
      ctx.fill();
    }
  }

  /** A pipe that somebody blows into, or bellows that breathe as fast as they are worked. */
  function breath({ ctx }: Drawing, x: number, t: number) {
    ctx.save();
    // All is drawn as it lies in front of a shaft, the pipe's mouth at its foot.
    ctx.translate(isPit ? x - 34 : x - 58, isPit ? 284 : 304);
    if (isPit) ctx.rotate(0.86);
    ctx.fillStyle = "#8f7f66";
    ctx.fillRect(isPit ? -150 : -46, -4, isPit ? 150 : 46, 8);
    if (!isPit) {
      const open = 12 + 12 * fed.air * (1 + Math.sin(t * 5));
      ctx.beginPath();
      ctx.moveTo(-46, 0);
      ctx.lineTo(-90, -open);
      ctx.lineTo(-90, open);
      ctx.closePath();
      ctx.fillStyle = "#7a4f30";
      ctx.fill();
      ctx.strokeStyle = tint("text", 0.4);
      ctx.lineWidth = 1.5;
      ctx.stroke();
    }
    ctx.strokeStyle = tint("text", 0.8);
    ctx.lineWidth = 1.5;
    ctx.beginPath();
    for (let puff = 0; puff < Math.round(9 * fed.air); puff++) {
      const way = (puff / 9 + t * (0.4 + fed.air)) % 1;
      const y = ((puff * 5) % 11) - 5;
      ctx.moveTo(44 * way - 4, y);
      ctx.lineTo(44 * way + 4, y);
    }
    ctx.stroke();
    ctx.restore();
  }

  function thermometer(drawing: Drawing, x: number, isHot: boolean) {
    const { ctx, W } = drawing;
    const high = 240;
    const foot = TOP + 12 + high;
    const share = Math.min(1, temperature / (1.3 * smeltPoint));
    roundRect(ctx, x, foot - high, 14, high, 7);
    ctx.fillStyle = tint("text", 0.15);
    ctx.fill();
    ctx.save();
    ctx.clip();
    ctx.fillStyle = isHot ? INK.accent : INK.warm;
    ctx.fillRect(x, foot - high * share, 14, high);
    ctx.restore();
    ctx.strokeStyle = INK.text;
    ctx.lineWidth = 1;
    ctx.stroke();
    const melting = foot - high / 1.3;
    ctx.setLineDash([4, 3]);
    ctx.strokeStyle = INK.accent;
    ctx.beginPath();
    ctx.moveTo(x - 6, melting);
    ctx.lineTo(x + 22, melting);
    ctx.stroke();
    ctx.setLineDash([]);
    if (labelsOn())
      canvasLines(
        drawing,
        `${mark} ${smeltPoint}°C`,
        { x: x + 26, y: melting, width: W - x - 30, at: 0.5 },
        { color: INK.accent },
      );
    canvasText(drawing, `${Math.round(temperature)}°C`, x - 2, foot + 26, {
      size: 15,
      color: INK.text,
    });
  }
};
