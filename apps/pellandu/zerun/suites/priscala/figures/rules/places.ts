export const PLACES = 4;

/** A number's digits, the highest place first. */
export const digitsOf = (value: number, base: number): number[] =>
  Array.from({ length: PLACES }, (_, at) => Math.floor(value / base ** (PLACES - 1 - at)) % base);

/** The highest number that has a place for each of its digits. */
export const highest = (base: number): number => base ** PLACES - 1;

/**
 * The number at a slider's place, from 0 to 1. Each place of the number takes as much of the slider: were it divided evenly,
 * a fingertip would cover thousands of numbers, and nobody could write 7.
 */
export const numberAt = (share: number, base: number): number =>
  Math.min(highest(base), Math.round(base ** (PLACES * share)));

export const shareOf = (value: number, base: number): number => Math.log(value) / Math.log(base) / PLACES;
