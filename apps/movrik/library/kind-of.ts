import type { MovrikMedia } from "./records.ts";

type Kind = MovrikMedia["kind"];
export const KIND_ICONS = { audio: "music", image: "image", video: "video" } as const;

const ENDINGS: readonly (readonly [Kind, RegExp])[] = [
  ["video", /\.(mp4|webm|mov|m4v|mkv|ogv)$/i],
  ["audio", /\.(mp3|wav|m4a|aac|ogg|oga|flac|opus|weba)$/i],
  ["image", /\.(png|jpe?g|gif|webp|bmp|avif|svg)$/i],
];

/** By its type, or by its name: a phone's picker may give a file without a type. */
export function kindOf({ type, name }: { type: string; name: string }): Kind | undefined {
  const named = /^(video|audio|image)\//.exec(type)?.[1] as Kind | undefined;
  return named ?? ENDINGS.find(([, ending]) => ending.test(name))?.[0];
}
