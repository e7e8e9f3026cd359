import type { EraKey } from "#content/history/lives/life.ts";

export const ERA_COLORS: Readonly<Record<EraKey, string>> = {
  ancient: "#d4a855",
  bondage: "#c05b4d",
  modern: "#6fa08f",
};

export const ERA_RIBBONS: Readonly<Record<EraKey, string>> = {
  ancient: "Before the Atlantic Slave Trade",
  bondage: "Bondage, Resistance & Survival",
  modern: "Reconstruction to the Future",
};
