/** The first edition's. */
export const EDITION_DATE = "November 16, 2026";
