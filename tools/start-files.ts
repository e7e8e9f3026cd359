import { createHash } from "node:crypto";
import { resolve } from "node:path";

interface Build {
  getModuleInfo(id: string): { readonly importedIds: readonly string[]; readonly code: string | null } | null;
}

/** Below this, a page rather reads a few lines in vain than one file more: counted before they are made small. */
const SMALL = 40_000;

/** A page without it is a plain one, and must not read what the others show themselves with. */
const REACT = /\/node_modules\/react\/index\.js/;

/** Of the pages that need a module. Their numbers alone would make a name that no disk takes. */
const nameOf = (pages: readonly number[]) =>
  pages.length > 8 ? createHash("sha256").update(pages.join()).digest("hex").slice(0, 8) : pages.join("-");

/**
 * May be wanted later by a room of another page, which then need not read the page that it first stood in. What belongs to
 * one application, its styles above all, stays out of the others' pages, also where two of its own pages need it.
 */
const IS_SHARED = /\/(common|content|apps\/kit|node_modules)\//;

/**
 * In which file a module comes that a page needs before it can show anything: one for what all pages share, and one of
 * its own. By itself the build cuts them up for each room that loads later: Pennack began with 108 files, and took twice
 * as long to show. With 26 they still held the page for 145 ms, on a processor slowed four times.
 */
export function startFiles(pages: readonly string[]) {
  let files: Map<string, string> | undefined;
  return (id: string, build: Build) => {
    files ??= sortIntoFiles(pages, build);
    return files.get(id) ?? null;
  };
}

function sortIntoFiles(pages: readonly string[], build: Build): Map<string, string> {
  const importsOf = (id: string) => build.getModuleInfo(id)?.importedIds ?? [];
  const needs = new Map<string, number[]>();
  pages.forEach((page, at) => {
    const waiting = [resolve(page)];
    for (const next of waiting) {
      const known = needs.get(next) ?? [];
      if (known.includes(at)) continue;
      needs.set(next, [...known, at]);
      waiting.push(...importsOf(next));
    }
  });
  const rich = new Set([...needs].find(([id]) => REACT.test(id))?.[1]);
  const groups = new Map<string, { pages: number; ids: string[]; size: number }>();
  const files = new Map<string, string>();
  for (const [id, at] of needs) {
    const isPlain = at.some((page) => !rich.has(page));
    const name = `start-${nameOf(at)}${isPlain ? "-plain" : IS_SHARED.test(id) ? "-shared" : ""}`;
    const group = groups.get(name) ?? { pages: at.length, ids: [], size: 0 };
    groups.set(name, group);
    group.ids.push(id);
    group.size += build.getModuleInfo(id)?.code?.length ?? 0;
    files.set(id, name);
  }
  // What is imported is needed by as many pages or more: it has its place before whoever imports it.
  for (const [name, { pages: many, ids, size }] of [...groups].sort(([, a], [, b]) => b.pages - a.pages)) {
    if (!name.endsWith("-shared") || (size > SMALL && many < rich.size)) continue;
    const others = new Set(ids.flatMap(importsOf).map((id) => files.get(id)));
    for (const own of [name, undefined, "start"]) others.delete(own);
    for (const other of others) if (other?.endsWith("-plain")) others.delete(other);
    // It must not make all pages read a large file that only some need.
    const [only = "start", another] = others;
    if (!another) for (const id of ids) files.set(id, only);
  }
  return files;
}
