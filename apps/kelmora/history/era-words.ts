import type { Era } from "#content/history/eras.ts";

/** Carved in capitals over its gallery; on a page each word but "of" begins with one. */
export const titleOf = ({ title }: Pick<Era, "title">): string =>
  title === title.toUpperCase()
    ? title.toLowerCase().replace(/(?<!\p{L})(?!of )\p{L}/gu, (first) => first.toUpperCase())
    : title;

/** "01" for the first. */
export const eraNumber = (at: number): string => String(at + 1).padStart(2, "0");
