import type { NationRecord, Region } from "./nations/nation.ts";
import { NATION_RECORDS } from "./nations.ts";
import { type GuidePower, POWER_META } from "./readings.ts";

/** One place of the locations guide, "The 51". */
export interface LocationRow {
  name: string;
  slug: string;
  lat: number;
  lng: number;
  region: Region;
  power: GuidePower;
  colonized: string;
  independence: string;
  /** "—" where the record holds no era of slave law. */
  abolition: string;
  summary: string;
  contribution: string;
  fact: string;
  ancestral: string;
  colonial: string;
  current: string;
}

export interface Source {
  title: string;
  publisher: string;
  url: string;
}

/** What a location's page shows beyond its row. */
export interface LocationProfile {
  row: LocationRow;
  timeline: readonly (readonly [period: string, event: string])[];
  sources: readonly Source[];
}

/** The compile date that every page of the guide carries. */
export const COMPILED = "August 29, 2026";

type GuideNation = NationRecord & Required<Pick<NationRecord, "guide">> & { power: GuidePower };

const GUIDE_NATIONS = NATION_RECORDS.filter(
  (nation): nation is GuideNation => nation.guide !== undefined && nation.power in POWER_META,
);

function locationRow(nation: GuideNation): LocationRow {
  const name = nation.country.replace("& the ", "& ");
  const [lat, lng] = nation.guide.position ?? [nation.lat, nation.lng];
  return {
    name,
    slug: name
      .toLowerCase()
      .replace(/[&.]/g, "")
      .replace(/[^a-z]+/g, "-"),
    lat,
    lng,
    region: nation.region,
    power: nation.power,
    colonized: nation.guide.colonized ?? nation.colonized,
    independence: nation.independence,
    abolition: nation.slavery === "—" ? "—" : nation.abolition,
    summary: nation.story,
    contribution: nation.guide.contribution,
    fact: nation.fact,
    ancestral: nation.guide.ancestral,
    colonial: nation.guide.colonial,
    current: nation.guide.current,
  };
}

const hyphenated = (name: string) =>
  name
    .normalize("NFD")
    .replace(/[\u0300-\u036f]/g, "")
    .replace(/\s+/g, "-");

function sourcesOf({ country, guide }: GuideNation): Source[] {
  const fullName = country.replace("St.", "Saint").replace("&", "and");
  const bahamas = country === "Bahamas";
  const factbook = bahamas ? "bahamas-the" : hyphenated(fullName).toLowerCase();
  const article = bahamas ? "The Bahamas" : fullName;
  const encyclopaedia = (title: string, path: string): Source => ({
    title,
    publisher: "Encyclopaedia Britannica",
    url: `https://www.britannica.com/${path}`,
  });
  return [
    {
      title: `${fullName}, The World Factbook`,
      // The Factbook was taken offline in February 2026; the web archive keeps its last edition.
      publisher: "U.S. Central Intelligence Agency, archived copy",
      url: `https://web.archive.org/web/2025/https://www.cia.gov/the-world-factbook/countries/${factbook}/`,
    },
    encyclopaedia(article, `place/${hyphenated(article)}`),
    {
      title: `${country === "Puerto Rico" ? "United States" : fullName}, World Heritage Convention`,
      publisher: "UNESCO World Heritage Centre",
      url: `https://whc.unesco.org/en/statesparties/${guide.iso}`,
    },
    ...(guide.alsoRead ?? []).map((person) => encyclopaedia(person, `biography/${hyphenated(person)}`)),
  ];
}

/** The pages of the guide, in its order: the place in this list is the profile's number less one. */
export const LOCATION_PROFILES: readonly LocationProfile[] = GUIDE_NATIONS.map((nation) => ({
  row: locationRow(nation),
  timeline: nation.guide.timeline,
  sources: sourcesOf(nation),
}));

export const LOCATIONS: readonly LocationRow[] = LOCATION_PROFILES.map(({ row }) => row);
