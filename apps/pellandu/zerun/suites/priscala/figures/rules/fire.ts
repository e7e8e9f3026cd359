/** The heat, in °C, that so much air and charcoal lead to, each from 0 to 1. Neither burns without the other. */
export const heatOf = (air: number, charcoal: number): number => 20 + air * charcoal * 1500;

/** How hot the furnace is a moment later. */
export const heat = (temperature: number, air: number, charcoal: number, seconds: number): number =>
  temperature + (heatOf(air, charcoal) - temperature) * seconds * 0.4;
