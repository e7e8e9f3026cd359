import { unaccented } from "#common/unaccented.ts";

/** As people type it: without capitals, accents and printers' quotation marks. */
export const plain = (text: string): string =>
  unaccented(text).toLowerCase().replace(/[‘’]/g, "'").replace(/[“”]/g, '"');
