import type { FilterKey, Filters } from "./film.ts";

/** What changes a clip's colors. `neutral` changes nothing. */
export const FILTERS: Readonly<
  Record<FilterKey, { neutral: number; least: number; most: number; label: string; css: (value: number) => string }>
> = {
  brightness: { neutral: 100, least: 0, most: 200, label: "Brightness", css: (value) => `brightness(${value / 100})` },
  contrast: { neutral: 100, least: 0, most: 200, label: "Contrast", css: (value) => `contrast(${value / 100})` },
  saturate: { neutral: 100, least: 0, most: 300, label: "Saturation", css: (value) => `saturate(${value / 100})` },
  hue: { neutral: 0, least: -180, most: 180, label: "Hue", css: (value) => `hue-rotate(${value}deg)` },
  gray: { neutral: 0, least: 0, most: 100, label: "Black & white", css: (value) => `grayscale(${value / 100})` },
  sepia: { neutral: 0, least: 0, most: 100, label: "Sepia", css: (value) => `sepia(${value / 100})` },
  blur: { neutral: 0, least: 0, most: 30, label: "Blur", css: (value) => `blur(${value}px)` },
};
/** In the order of their sliders; they act in the order above. */
export const FILTER_ORDER: readonly FilterKey[] = [
  ...(["brightness", "contrast", "saturate", "hue", "blur", "gray", "sepia"] as const),
];

export const LOOKS: readonly { name: string; filters: Filters }[] = [
  { name: "None", filters: {} },
  { name: "Vivid", filters: { saturate: 145, contrast: 115 } },
  { name: "Noir", filters: { gray: 100, contrast: 135 } },
  { name: "Warm", filters: { sepia: 25, saturate: 120 } },
  { name: "Cool", filters: { hue: -12, saturate: 90, brightness: 104 } },
  { name: "Vintage", filters: { sepia: 55, contrast: 90, brightness: 105 } },
  { name: "Fade", filters: { contrast: 80, brightness: 110, saturate: 80 } },
  { name: "Drama", filters: { contrast: 150, saturate: 85, brightness: 92 } },
  { name: "Tavrin Gold", filters: { sepia: 30, saturate: 135, contrast: 112 } },
];

/**
 * What a canvas takes as its filter. `extraBlur` in pixels of the film; `scale`: the canvas' pixels for each of them,
 * which no transform of the canvas applies to a blur.
 */
export function filterCss(filters: Filters = {}, extraBlur = 0, scale = 1): string {
  const all: Filters = { ...filters, blur: ((filters.blur ?? 0) + extraBlur) * scale };
  const functions = (Object.keys(FILTERS) as FilterKey[]).flatMap((key) => {
    const { neutral, css } = FILTERS[key];
    const value = all[key] ?? neutral;
    return value === neutral ? [] : css(value);
  });
  return functions.join(" ") || "none";
}
