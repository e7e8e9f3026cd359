const DAY_MS = 86_400_000;

/**
 * The day's number in its year, from 1: all pages choose by it, so that they lead with the same story. It counts time, not
 * calendar days: with the clocks an hour ahead it changes at one in the morning.
 */
export function dayNumber(now = new Date()): number {
  const start = new Date(now.getFullYear(), 0, 0);
  return Math.floor((now.getTime() - start.getTime()) / DAY_MS);
}

/** The lead of a section on that day, among its stories in their order. */
export const leadOf = <Story>(stories: readonly Story[], now?: Date): Story | undefined =>
  stories[dayNumber(now) % stories.length];
