import { saveFile } from "./save.ts";

/** Something of one's own to take along, for people to read too. */
export const saveJson = (name: string, value: unknown) =>
  saveFile(new Blob([JSON.stringify(value, null, 2)], { type: "application/json" }), name);
