type Stop = readonly [at: number, red: number, green: number, blue: number];
export type Ramp = readonly Stop[];

/** From worse to better, around a middle. */
export const DIV: Ramp = [
  [-1, 192, 40, 63],
  [-0.5, 229, 121, 59],
  [0, 196, 184, 146],
  [0.5, 118, 196, 150],
  [1, 38, 166, 116],
];
/** From little to much, where neither is better. */
export const SEQ: Ramp = [
  [0, 34, 74, 80],
  [0.5, 127, 179, 176],
  [1, 226, 204, 159],
];
/** From calm to severe. */
export const HEAT: Ramp = [
  [0, 52, 62, 60],
  [0.25, 140, 140, 110],
  [0.5, 201, 169, 110],
  [0.75, 208, 122, 95],
  [1, 198, 70, 70],
];
/** Dense enough to be gray on light land too: the land that shines through looked like the middle of a scale. */
export const NO_DATA = "rgba(70,74,74,.86)";

export function rgbAt(ramp: Ramp, at: number): readonly [number, number, number] {
  const next = ramp.findIndex(([stop]) => stop >= at);
  if (next <= 0) {
    const [, ...end] = next === 0 ? ramp[0]! : ramp.at(-1)!;
    return end;
  }
  const [from, to] = [ramp[next - 1]!, ramp[next]!];
  const share = (at - from[0]) / (to[0] - from[0]);
  const mix = (channel: 1 | 2 | 3) => Math.trunc(from[channel] + (to[channel] - from[channel]) * share);
  return [mix(1), mix(2), mix(3)];
}

export const colorAt = (ramp: Ramp, at: number, opacity = 0.86): string => `rgba(${rgbAt(ramp, at)},${opacity})`;

/** The same colors as a line from left to right. */
export function gradientOf(ramp: Ramp): string {
  const [first, last] = [ramp[0]![0], ramp.at(-1)![0]];
  const stops = ramp.map(([at, ...rgb]) => `rgb(${rgb}) ${Math.round(((at - first) / (last - first)) * 100)}%`);
  return `linear-gradient(to right, ${stops.join(", ")})`;
}
