import { keptBlob } from "#kit/store/kept-blobs.ts";

/** A hundred of them take some 50 MB. */
const MOST = 100;
const strips = new Map<string, ImageBitmap | null>();

/** A stored picture for the time line; nothing until it is there, and then `isThere` is called. */
export function stripPicture(name: string, isThere: () => void): ImageBitmap | null | undefined {
  const strip = strips.get(name);
  if (strips.has(name)) {
    // The latest used stay.
    strips.delete(name);
    strips.set(name, strip ?? null);
    return strip;
  }
  strips.set(name, null);
  const load = async () => {
    const blob = await keptBlob(name);
    if (!blob) return;
    strips.set(name, await createImageBitmap(blob));
    for (const [old, picture] of strips) {
      if (strips.size <= MOST) break;
      picture?.close();
      strips.delete(old);
    }
    isThere();
  };
  load().catch(() => strips.delete(name));
  return null;
}
