/** In pixels. */
export interface Measures {
  /** The column of the tracks' names. */
  head: number;
  ruler: number;
  video: number;
  audio: number;
}
/** Before the film's beginning there is room for the handle of its first clip. */
export const BEFORE = 30;
/** Clips are drawn so far beyond the view. */
export const AHEAD = 300;
