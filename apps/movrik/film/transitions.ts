import type { TransitionType } from "./film.ts";

export const TRANSITIONS: readonly { type: TransitionType; label: string }[] = [
  { type: "fade", label: "Fade" },
  { type: "slide", label: "Slide" },
  { type: "zoom", label: "Zoom" },
  { type: "wipe", label: "Wipe" },
  { type: "blur", label: "Blur" },
  { type: "dip", label: "Dip to black" },
];
