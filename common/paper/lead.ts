const DAY_MS = 86_400_000;

/** The day's number in its year, from 1: all pages choose by it, so that they lead with the same story. */
export function dayNumber(now = new Date()): number {
  const today = Date.UTC(now.getFullYear(), now.getMonth(), now.getDate());
  return (today - Date.UTC(now.getFullYear(), 0, 0)) / DAY_MS;
}

/** The lead of a section on that day, among its stories in their order. */
export const leadOf = <Story>(stories: readonly Story[], now?: Date): Story | undefined =>
  stories[dayNumber(now) % stories.length];
