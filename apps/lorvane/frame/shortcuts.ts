import { importFiles, pickMaterial } from "../import/import-files.tsx";
import { go, places } from "./places.ts";

/** Asks the search room for its field, once it is there. */
export const SEARCH_FIELD = "study-search";

export function openSearch(): void {
  if (places.useTrail.getState().trail.at(-1)!.room !== "search") go("search");
  requestAnimationFrame(() => document.getElementById(SEARCH_FIELD)?.querySelector("input")?.select());
}

/** Ctrl+K looks for something, Ctrl+O opens files, everywhere but behind a dialog. */
export function listenToKeys(): void {
  addEventListener("keydown", (event) => {
    if (!(event.ctrlKey || event.metaKey) || event.altKey || event.shiftKey) return;
    if (!/^[ko]$/i.test(event.key) || document.querySelector(".modal-back")) return;
    event.preventDefault();
    if (event.key.toLowerCase() === "k") openSearch();
    else void pickMaterial().then((files) => importFiles(files));
  });
}
