/** The map's colors in both times. */
export const MAP2D = {
  current: { ocean: "#06080d", land: "#1a1915", coast: "rgba(226,204,159,.6)" },
  history: { ocean: "#3a2c1c", land: "#b8955f", coast: "rgba(52,32,14,.9)" },
} as const;
export const BORDER = "rgba(6,10,12,.6)";
export const CHOSEN = "#fff1c9";
/** Of a country's color over the land. */
export const STRENGTH = 0.9;

/** What people live on: the ice around the South Pole doesn't take their room on an upright screen. */
export const NORTH = 84;
export const SOUTH = -58;

export interface Camera {
  lat: number;
  lon: number;
  /** 1 is as far as it goes. */
  near: number;
}

/** Africa and Europe, where it opens. */
export const HOME: Camera = { lat: (NORTH + SOUTH) / 2, lon: 12, near: 1 };
