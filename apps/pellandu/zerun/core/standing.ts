/** At which share of an ordered list a value stands, between its neighbors. */
export function quantile(sorted: readonly number[], share: number): number | null {
  if (sorted.length === 0) return null;
  const at = (sorted.length - 1) * share;
  const below = sorted[Math.floor(at)]!;
  return below + (sorted[Math.ceil(at)]! - below) * (at % 1);
}

export function summaryOf(values: Iterable<number>) {
  const sorted = [...values].sort((a, b) => a - b);
  return {
    n: sorted.length,
    median: quantile(sorted, 0.5),
    p10: quantile(sorted, 0.1),
    p90: quantile(sorted, 0.9),
  };
}

/** How many lie below a value in an ordered list. */
function below(sorted: readonly number[], value: number): number {
  let [from, to] = [0, sorted.length];
  while (from < to) {
    const middle = (from + to) >> 1;
    if (sorted[middle]! < value) from = middle + 1;
    else to = middle;
  }
  return from;
}

/** The share of countries that each does better than; without a better side, that it lies above. */
export function standings(values: ReadonlyMap<string, number>, better: number): Record<string, number> {
  const side = better < 0 ? -1 : 1;
  const sorted = [...values.values()].map((value) => value * side).sort((a, b) => a - b);
  return Object.fromEntries([...values].map(([iso, value]) => [iso, below(sorted, value * side) / sorted.length]));
}

/** Its place in the list, from 1; those that are equal share one. */
export function rankOf(values: ReadonlyMap<string, number>, iso: string, better: number): number {
  const own = values.get(iso)!;
  const side = better < 0 ? -1 : 1;
  return 1 + [...values.values()].filter((value) => value * side > own * side).length;
}
