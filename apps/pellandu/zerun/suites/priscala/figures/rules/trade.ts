import type { FigureData } from "#content/book/figures.ts";

export type Good = FigureData["tradesim"]["goods"][number];

export interface Trader {
  readonly gold: number;
  readonly cargo?: Good;
  /** How much of the way lies behind the cargo; 0 in the home port. */
  readonly way: number;
  readonly sales: number;
  /** On what was sold; what got lost has only cost its price. */
  readonly earned: number;
}

export const setOut = (gold: number): Trader => ({ gold, way: 0, sales: 0, earned: 0 });

/** In seconds. */
const CROSSING = 4;

export const canBuy = ({ gold, cargo }: Trader, { buy }: Good): boolean => !cargo && gold >= buy;

export const load = (trader: Trader, good: Good): Trader =>
  canBuy(trader, good) ? { ...trader, gold: trader.gold - good.buy, cargo: good } : trader;

/** Leaves the home port. Whoever is on the way already begins it anew. */
export const leave = (trader: Trader): Trader => (trader.cargo ? { ...trader, way: 0.0001 } : trader);

/** Where the trader is a moment later. At the far end `luck`, from 0 to 1, decides. */
export function travel(trader: Trader, seconds: number, luck: () => number): Trader & { lost?: Good; sold?: Good } {
  const { cargo, gold, sales, earned } = trader;
  if (!cargo || !trader.way) return trader;
  const way = trader.way + seconds / CROSSING;
  if (way < 1) return { ...trader, way };
  if (luck() < cargo.risk) return { gold, way: 0, sales, earned, lost: cargo };
  return { gold: gold + cargo.sell, way: 0, sales: sales + 1, earned: earned + cargo.sell - cargo.buy, sold: cargo };
}
