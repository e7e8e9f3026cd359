import type { SectionId } from "#content/stories/sections.ts";
import type { Listed } from "./view.ts";

/** What the card of an edition's story says of it. */
export const listedIn = ({ dataset }: HTMLElement): Listed => ({
  section: dataset.section as SectionId,
  desks: dataset.desks!.split(" "),
  from: "edition",
});
