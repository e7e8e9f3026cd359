/** A year as people write it. None is called 0: 1 BCE is followed by 1 CE. */
export function yearText(year: number): string {
  const whole = Math.round(year);
  return whole < 0 ? `${-whole} BCE` : `${Math.max(1, whole)} CE`;
}

/** The last thing that had happened by then. */
export const latest = <Event extends { year: number }>(events: readonly Event[], year: number): Event | undefined =>
  events.findLast((event) => event.year <= year);
