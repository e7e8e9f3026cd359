import fc from "fast-check";
import { expect, test } from "vitest";
import {
  clipDur,
  clipEnd,
  clipsChanged,
  kindFor,
  type MovrikClip,
  type MovrikProject,
  newProject,
  readProject,
  trackById,
} from "../film/film.ts";
import type { MovrikMedia } from "../library/records.ts";
import { closeUp, earliestOf, makeRoom } from "./closing-up.ts";
import { deleteClips, duplicateClips, splitAt } from "./cutting.ts";
import { moveClips, trimEnd, trimStart } from "./dragging.ts";
import { addMedia, addOverlay, overlaps, settle } from "./placing.ts";
import { reorder } from "./reorder.ts";
import { snapPoints, snapTo } from "./snapping.ts";

const KINDS = ["video", "audio", "image"] as const;
const edits = fc.record({
  what: fc.constantFrom("media", "overlay", "move", "start", "end", "split", "delete", "ripple", "copy"),
  which: fc.nat(50),
  by: fc.double({ min: -15, max: 15, noNaN: true }),
});
type Edit = typeof edits extends fc.Arbitrary<infer E> ? E : never;

/** As a hand does it on the time line; on a phone, where cuts close up. */
function edited(film: MovrikProject, { what, which, by }: Edit, isPhone: boolean): MovrikProject {
  const closed = (cut: MovrikProject) => (isPhone ? closeUp(film, cut) : cut);
  const at = Math.abs(by);
  if (what === "media") {
    const added = addMedia(film, { id: "m", name: "m", kind: KINDS[which % 3]!, duration: 8 } as MovrikMedia);
    const speed = which % 3 === 2 ? 1 : [0.25, 1, 4][(which % 5) % 3]!;
    return clipsChanged(added.film, [added.clip.id], (clip) => ({ ...clip, speed }) as MovrikClip);
  }
  if (what === "overlay")
    return addOverlay(film, which % 2 ? { type: "title", text: "Hi" } : { type: "card" }, at).film;
  if (what === "split") return splitAt(film, [], at) ?? film;
  const clip = film.clips[which % film.clips.length];
  if (!clip) return film;
  if (what === "ripple") return deleteClips(film, [clip.id], true);
  if (what === "delete") return closed(deleteClips(film, [clip.id]));
  if (what === "copy") return duplicateClips(isPhone ? makeRoom(film, [clip.id]) : film, [clip.id]).film;
  const ids = new Set([clip.id]);
  const targets = snapPoints(film, 3, ids);
  const snap = (t: number) => snapTo(t, targets, 30);
  if (what === "start")
    return settle(closed(trimStart(film, clip, by, snap, isPhone ? earliestOf(film, clip) : 0).film), ids);
  if (what === "end") return settle(closed(trimEnd(film, clip, by, snap, 8).film), ids);
  const { film: moved } = moveClips(film, [clip.id], clip, { dt: by, snap });
  const now = moved.clips.find(({ id }) => id === clip.id)!;
  return overlaps(moved, now.track, now.start, clipDur(now), ids) ? reorder(film, clip.id, now.start) : moved;
}

test("whatever is edited, no clip lies on another of its track, and the film opens again as it was", () => {
  fc.assert(
    fc.property(fc.array(edits, { maxLength: 40 }), fc.boolean(), (all, isPhone) => {
      const film = all.reduce((now, edit) => edited(now, edit, isPhone), newProject());
      for (const clip of film.clips) {
        expect(overlaps(film, clip.track, clip.start, clipDur(clip), new Set([clip.id]))).toBe(false);
        expect(trackById(film, clip.track)?.kind).toBe(kindFor(clip));
        expect([clip.start >= 0, clipDur(clip) > 0, Number.isFinite(clipEnd(clip))]).toEqual([true, true, true]);
      }
      expect(readProject(JSON.parse(JSON.stringify(film)))).toEqual(JSON.parse(JSON.stringify(film)));
    }),
    { numRuns: 3000 },
  );
});
