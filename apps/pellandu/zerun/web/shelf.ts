import { type DBSchema, type IDBPDatabase, openDB } from "idb";
import type { Shelf, Shelved } from "../live/reader.ts";

interface Shelves extends DBSchema {
  feeds: { key: string; value: Shelved };
}

/**
 * What was read of the world, in a database of the worker's own: all of it can be had again. What people make is kept by
 * the page, whose store guards it against a full phone and stores its last words.
 */
export function openShelf(): Shelf {
  let opening: Promise<IDBPDatabase<Shelves>> | undefined;
  const open = () => {
    opening ??= openDB<Shelves>("tavrin-zerun-feeds", 1, {
      upgrade: (database) => void database.createObjectStore("feeds"),
      // The browser may close it when the phone needs room: the next one opens it anew.
      terminated: () => {
        opening = undefined;
      },
    });
    opening.catch(() => {
      opening = undefined;
    });
    return opening;
  };
  return {
    get: async (id) => (await open()).get("feeds", id),
    put: async (id, value) => void (await (await open()).put("feeds", value, id)),
  };
}
