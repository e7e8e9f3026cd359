/** The European or American power a nation broke with, by the key of `POWERS`. */
export type PowerKey = "gb" | "fr" | "es" | "pt" | "nl" | "be" | "us" | "it";

export type Region = "North America" | "Central America" | "Caribbean" | "South America" | "Europe" | "Africa" | "Asia";

/** One pinned nation of the globe's colonial lens. */
export interface Nation {
  country: string;
  /** Where the pin stands: the capital. */
  lat: number;
  lng: number;
  region: Region;
  power: PowerKey;
  /**
   * The year lasting colonial rule began in the land that later became independent, under whichever power: from it the
   * years under rule are counted. A landing or a rented trading fort does not begin it.
   */
  colonized: string;
  /** The year of the law that ended slavery in the land; "—" where no one law is known to have done so. */
  abolition: string;
  /** From the first record of people held or sold there as slaves to the abolition; "—" where no era is given. */
  slavery: string;
  /**
   * The day on which the nation became or declared itself independent; "—" where it has not. Where people celebrate
   * another day, or foreign rule ended on another, `story` and `deep` say so.
   */
  independence: string;
  story: string;
  capital: string;
  figures: string;
  deep: string;
  fact: string;
}

/** What the locations guide tells of a nation beyond the globe's fields. */
export interface GuideEntry {
  /** The two letters of the country's ISO 3166 code, by which the World Heritage Centre files it. */
  iso: string;
  /** The guide's own pin, where it does not stand at the capital. */
  position?: readonly [lat: number, lng: number];
  /** The year in which the one power that the guide names took the land, where another had ruled it before or after. */
  colonized?: string;
  contribution: string;
  ancestral: string;
  colonial: string;
  current: string;
  /** Six entries, oldest first: a period and what happened. */
  timeline: readonly (readonly [period: string, event: string])[];
  /** Persons whose biographies the guide cites besides the country's own article. */
  alsoRead?: readonly string[];
}

/** Everything the houses tell of one nation. `guide` stands in the 51 that the locations guide lists. */
export interface NationRecord extends Nation {
  guide?: GuideEntry;
}
