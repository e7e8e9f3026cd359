import type { ReactNode } from "react";
import "./chip.css";

interface Props {
  tone?: "gold" | "good";
  children: ReactNode;
}

/** A fact of few words. */
export const Chip = ({ tone, children }: Props) => <span className={`chip ${tone ?? ""}`}>{children}</span>;

/** What a seal earns: "+2 $IN". */
export const coinWords = (coins: Readonly<Record<string, number>>): string[] =>
  Object.entries(coins).map(([coin, n]) => `+${n} $${coin}`);
