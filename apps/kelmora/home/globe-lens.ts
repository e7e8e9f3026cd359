import * as v from "valibot";
import { remembered } from "#common/remembered.ts";
import type { GlobeLens } from "../globe/lens.ts";

export type { GlobeLens };

interface LensTexts {
  title: string;
  line: string;
  /** The title of the button that chooses it on the globe's own page. */
  button: string;
}

export const LENSES: Readonly<Record<GlobeLens, LensTexts>> = {
  colonial: {
    title: "Colonial History",
    line: "Who ruled, who resisted, and when each nation took back its name.",
    button: "Colonial independence lens",
  },
  black: {
    title: "Black History",
    line: "The people, events and stories of Black history across the whole world.",
    button: "Black history lens",
  },
};

/** The lens chosen last on Home. */
const kept = remembered<GlobeLens>("kelmora_globe_lens", v.picklist(["colonial", "black"]), "colonial");
export const storedLens = kept.read;
export const storeLens = kept.write;

export const isLens = (lens: unknown): lens is GlobeLens => lens === "colonial" || lens === "black";
