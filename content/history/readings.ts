import type { Region } from "./nations/nation.ts";

/** How the guide's globe shows its places: apart from their texts, which come when somebody looks. */
export type GuidePower = "gb" | "es" | "fr" | "pt" | "nl";
export type ReadingMode = "history" | "ancestral" | "colonized" | "current";

export const POWER_META: Readonly<Record<GuidePower, { label: string; color: string; country: string }>> = {
  gb: { label: "British", color: "#ff6b6b", country: "Britain" },
  es: { label: "Spanish", color: "#ffaa44", country: "Spain" },
  fr: { label: "French", color: "#6b9bff", country: "France" },
  pt: { label: "Portuguese", color: "#55dd77", country: "Portugal" },
  nl: { label: "Dutch", color: "#ff8844", country: "Netherlands" },
};

export const MODE_LABEL: Readonly<Record<ReadingMode, string>> = {
  history: "HISTORY",
  ancestral: "ANCESTRAL",
  colonized: "COLONIZED",
  current: "CURRENT",
};

/** The colonized reading has no colour of its own: it shows each place in its power's. */
export const MODE_PIN: Readonly<Partial<Record<ReadingMode, string>>> = {
  history: "#d4b76a",
  ancestral: "#7fd6a4",
  current: "#8ab4ff",
};

export const REGIONS: readonly Region[] = [
  "North America",
  "Central America",
  "Caribbean",
  "South America",
  "Europe",
  "Africa",
  "Asia",
];
