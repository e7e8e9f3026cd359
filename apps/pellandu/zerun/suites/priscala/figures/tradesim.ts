import type { FigureData } from "#content/book/figures.ts";
import { labelsOn } from "../reading/labels.ts";
import { CARRIERS } from "./carriers.ts";
import type { Build } from "./kit/build.ts";
import { pushButton, readout } from "./kit/controls.ts";
import { canvasLines, canvasText, type Drawing, disc, sheet } from "./kit/drawing.ts";
import { INK, tint } from "./kit/ink.ts";
import { canBuy, type Good, leave, load, setOut, type Trader, travel } from "./rules/trade.ts";

const SHORE = 104;

/** A merchant with some gold, a road, and goods that pay or vanish on it. */
export const tradesim: Build<FigureData["tradesim"]> = (stage, controls, cfg) => {
  const { title, from, to, startGold, goods, by, note } = cfg;
  let trader: Trader = setOut(startGold);
  const sale = ({ name, buy, sell }: Good) => `Sold ${name} for ${sell} — profit ${sell - buy}. ${note}`;
  const loss = ({ name, buy }: Good) => `Lost! ${name} vanished on the way; the ${buy} you paid is gone.`;
  const line = readout("Load a good, cross the route, sell at the far end.", goods.map(sale));
  const isBroke = () => !trader.cargo && goods.every((good) => !canBuy(trader, good));
  /** Whoever has lost everything is told so, and how it goes on. */
  const orEnd = (text: string) =>
    isBroke()
      ? `${text} Your gold no longer buys anything. Open another entry and come back: a new merchant sets out.`
      : text;

  const buy = (good: Good) => {
    const before = trader;
    trader = load(trader, good);
    if (trader !== before) line.set(`${good.name} for ${good.buy}: loaded. Now cross the route.`);
    else if (trader.cargo) line.set(`Already loaded: ${trader.cargo.name}. Sell that first.`);
    else line.set(orEnd(`${good.name}: the price is ${good.buy}, and you have ${trader.gold}.`));
  };
  const cross = () => {
    const { cargo, way } = trader;
    trader = leave(trader);
    if (!cargo) line.set(orEnd("Nothing is loaded yet."));
    else line.set(way ? `Back to ${from}, and off again.` : `${cargo.name} on the way: ${from} → ${to}.`);
  };
  controls.append(...goods.map((good) => offer(good, () => buy(good))), pushButton("Cross the route →", cross), line);

  return sheet(stage, {
    title,
    // The goods lie below it, and whoever chooses one looks at the ship.
    height: 290,
    draw(drawing, dt, t) {
      const { ctx, W } = drawing;
      const { lost, sold, ...now } = travel(trader, dt, Math.random);
      trader = now;
      if (lost) line.set(orEnd(loss(lost)));
      if (sold) line.set(sale(sold));
      ground(drawing, t);
      const [home, far] = [58, W - 58];
      for (const [name, x, side] of [
        [from, home, -1],
        [to, far, 1],
      ] as const) {
        town(ctx, x);
        if (labelsOn())
          canvasLines(
            drawing,
            name,
            { x: x + 44 * side, y: 54, width: W / 2 - 24, at: 1 },
            { font: "serif", size: 16, align: side < 0 ? "left" : "right", color: INK.highlight },
          );
      }
      const at = (share: number): [number, number] => [
        home + (far - home) * share,
        SHORE + 20 + 50 * Math.sin(Math.PI * share),
      ];
      ctx.setLineDash([6, 5]);
      ctx.lineWidth = 2;
      ctx.strokeStyle = tint("highlight", 0.5);
      ctx.beginPath();
      for (let part = 0; part <= 24; part++) ctx.lineTo(...at(part / 24));
      ctx.stroke();
      ctx.setLineDash([]);
      const [x, y] = at(trader.way);
      ctx.save();
      const carrier = by[Math.min(by.length - 1, Math.floor(trader.way * by.length))]!;
      ctx.translate(x, y + (carrier === "camel" ? 0 : 1.5 * Math.sin(2 * t)));
      CARRIERS[carrier](ctx, Boolean(trader.cargo));
      ctx.restore();
      if (labelsOn() && trader.way && trader.cargo)
        canvasText(drawing, trader.cargo.name, Math.min(W - 70, Math.max(70, x)), y - 46, {
          align: "center",
          color: INK.text,
          halo: true,
        });
      purse(drawing);
      return trader.way > 0 || undefined;
    },
  });

  function purse(drawing: Drawing) {
    const { ctx, W } = drawing;
    const { gold, cargo, sales, earned } = trader;
    const serif = { font: "serif", size: 16 } as const;
    const coins = Math.min(Math.round(gold / 10), Math.floor((W - 44) / 7));
    for (let coin = 0; coin < coins; coin++) {
      disc(ctx, 26 + 7 * coin, 218, 7);
      ctx.fillStyle = INK.accent;
      ctx.fill();
      ctx.strokeStyle = "#6b4d14";
      ctx.lineWidth = 1.2;
      ctx.stroke();
    }
    canvasText(drawing, `gold: ${gold}`, 20, 250, { ...serif, color: INK.accent });
    canvasText(drawing, `cargo: ${cargo?.name ?? "empty"}`, W - 20, 250, {
      ...serif,
      align: "right",
      color: INK.text,
    });
    canvasText(drawing, `sales: ${sales} · profit on them: +${earned}`, 20, 276, { color: INK.good });
  }

  /** Water to sail on, or sand to walk. */
  function ground({ ctx, W }: Drawing, t: number) {
    const wide = W / by.length;
    for (const [part, carrier] of by.entries()) {
      const isSand = carrier === "camel";
      ctx.save();
      ctx.beginPath();
      ctx.rect(part * wide, SHORE, wide, 94);
      ctx.clip();
      ctx.fillStyle = isSand ? "#3a2c1a" : "#14202e";
      ctx.fillRect(0, SHORE, W, 94);
      ctx.strokeStyle = isSand ? tint("accent", 0.2) : tint("water", 0.5);
      ctx.lineWidth = 1.2;
      ctx.beginPath();
      for (let row = 0; row < 5; row++)
        for (let x = (row % 2) * 26 - 60 + (isSand ? 0 : (t * 6) % 52); x < W; x += 52) {
          const y = SHORE + 14 + row * 18;
          ctx.moveTo(x, y);
          ctx.quadraticCurveTo(x + 10, y - (isSand ? 9 : 5), x + 20, y);
        }
      ctx.stroke();
      ctx.restore();
    }
  }
};

function town(ctx: CanvasRenderingContext2D, x: number) {
  for (const [left, wide, high, color] of [
    [-44, 24, 26, "#7d6033"],
    [-22, 20, 42, "#94733f"],
    [-4, 26, 30, "#6e542c"],
    [20, 22, 36, "#85683a"],
  ] as const) {
    ctx.fillStyle = color;
    ctx.fillRect(x + left, SHORE - high, wide, high);
    ctx.fillStyle = INK.highlight;
    ctx.fillRect(x + left + wide / 2 - 2, SHORE - high + 9, 3, 5);
  }
}

/** A button with what a merchant wants to know. */
function offer(good: Good, buy: () => void): HTMLElement {
  const button = pushButton(good.name, buy);
  button.classList.add("figOffer");
  for (const term of [`buy ${good.buy}, sell ${good.sell}`, `lost: ${Math.round(good.risk * 100)} in 100`]) {
    const line = document.createElement("small");
    line.textContent = term;
    button.append(" ", line);
  }
  return button;
}
