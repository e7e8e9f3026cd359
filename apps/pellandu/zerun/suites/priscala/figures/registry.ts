import type { FigureData, FigureKind } from "#content/book/figures.ts";
import { buildstack } from "./buildstack.ts";
import { calendar } from "./calendar.ts";
import { council } from "./council.ts";
import { cropfield } from "./cropfield.ts";
import { demography } from "./demography.ts";
import { furnace } from "./furnace.ts";
import type { Build } from "./kit/build.ts";
import { mapplot } from "./mapplot.ts";
import { matchup } from "./matchup.ts";
import { network } from "./network.ts";
import { numeral } from "./numeral.ts";
import { script } from "./script.ts";
import { stars } from "./stars.ts";
import { stratdig } from "./stratdig.ts";
import { timeline } from "./timeline.ts";
import { tradesim } from "./tradesim.ts";
import { waterflow } from "./waterflow.ts";

export const FIGURES: { readonly [Kind in FigureKind]: Build<FigureData[Kind]> } = {
  stratdig,
  mapplot,
  calendar,
  cropfield,
  buildstack,
  furnace,
  script,
  council,
  timeline,
  tradesim,
  numeral,
  network,
  waterflow,
  demography,
  matchup,
  stars,
};
