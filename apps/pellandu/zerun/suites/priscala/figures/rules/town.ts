/** What a town lives on, each from 0 to 1. */
export interface Supplies {
  granaries: number;
  wells: number;
}

export const SETTLERS = 200;
const FEWEST = 50;
export const MOST = 9500;
/** With less of either, people leave faster than children are born. */
const ENOUGH = 0.35;

const scarcest = ({ granaries, wells }: Supplies) => Math.min(granaries, wells);

/** How many people live there a moment later. */
export function settle(people: number, supplies: Supplies, seconds: number): number {
  const room = 500 + 4500 * supplies.granaries + 2500 * supplies.wells;
  const change = people * (scarcest(supplies) - ENOUGH) * 0.3 + (room - people) * 0.02;
  return Math.min(MOST, Math.max(FEWEST, people + change * seconds));
}

/** What is too scarce for the town to thrive. */
export function lacking(supplies: Supplies): keyof Supplies | undefined {
  if (scarcest(supplies) >= ENOUGH) return;
  return supplies.granaries <= supplies.wells ? "granaries" : "wells";
}

export const sizeOf = (people: number): string =>
  people > 6000 ? "metropolis" : people > 2500 ? "great town" : "village";
