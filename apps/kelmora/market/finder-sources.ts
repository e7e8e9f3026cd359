/** Where people find Black-owned businesses outside this house. */
export interface FinderSource {
  readonly name: string;
  readonly coverage: string;
  /**
   * Its own page, where somebody has read one there. A name that has lapsed belongs to whoever bought it: for the others
   * the web is searched.
   */
  readonly address?: string;
  /** Of a directory for one country. */
  readonly country?: string;
  /** Words that find businesses by themselves, without a directory. */
  readonly words?: string;
}

const GLOBAL: readonly FinderSource[] = [
  { name: "Official Black Wall Street (OBWS)", coverage: "Global (US-focused; growing international)" },
  { name: "ByBlack (US Black Chambers) Directory", coverage: "US + some international" },
  { name: "WeBuyBlack", coverage: "Global marketplace" },
  { name: "The Black Wallet", coverage: "NA, Caribbean, Africa" },
  { name: "Shoppe Black", coverage: "Global editorial + features" },
  { name: "Support Black Owned", coverage: "US-focused, some international" },
  { name: "Black Owned Everything", coverage: "Global curated marketplace" },
  { name: "EatOkra (Black-owned restaurants)", coverage: "US restaurants" },
  { name: "Giving Gap (Black-founded Nonprofits)", coverage: "US (nonprofits)" },
  {
    name: "Charity Navigator – Black-founded lists",
    coverage: "US (nonprofits; editorial lists)",
    address: "https://www.charitynavigator.org/donor-basics/giving-101/giving-to-black-founded-charities/",
  },
];

const DIRECTORIES: readonly FinderSource[] = [
  { name: "ByBlacks.com", coverage: "Canada", country: "CA", address: "https://byblacks.com/" },
  { name: "Black Business Direct (CA)", coverage: "Canada", country: "CA" },
  { name: "BlackBizPages (CA)", coverage: "Canada", country: "CA" },
  { name: "Afrolift (UK)", coverage: "United Kingdom", country: "GB" },
  { name: "Black2Business (UK)", coverage: "United Kingdom", country: "GB" },
  { name: "AfroBiz.uk", coverage: "United Kingdom", country: "GB", address: "https://www.afrobiz.uk/" },
  { name: "Black Pound Day (UK)", coverage: "United Kingdom", country: "GB", address: "https://blackpoundday.uk/" },
  { name: "ShopBlackCT", coverage: "US (Connecticut)", country: "US" },
  { name: "Black Directory (UK)", coverage: "United Kingdom", country: "GB" },
  { name: "Blacknet (UK)", coverage: "United Kingdom", country: "GB" },
];

const WORDS = {
  EN: '(Black-owned OR "Buy Black" OR diaspora OR Afro)',
  FR: '("entreprises afro" OR afrodescendantes OR diaspora OR annuaire)',
  PT: '("empresas negras" OR "negócios negros" OR diretório OR diaspora)',
};
type Language = keyof typeof WORDS;

const DISCOVERIES: readonly (readonly [country: string, language: Language])[] = [
  ["NG", "EN"],
  ["GH", "EN"],
  ["SN", "FR"],
  ["CI", "FR"],
  ["BJ", "FR"],
  ["TG", "FR"],
  ["LR", "EN"],
  ["SL", "EN"],
  ["GM", "EN"],
  ["GN", "FR"],
  ["GW", "EN"],
  ["CV", "PT"],
  ["NE", "FR"],
  ["BF", "FR"],
  ["ML", "FR"],
  ["ZA", "EN"],
  ["NA", "EN"],
  ["BW", "EN"],
  ["ZW", "EN"],
  ["ZM", "EN"],
  ["MZ", "PT"],
  ["AO", "PT"],
  ["LS", "EN"],
  ["SZ", "EN"],
  ["MW", "EN"],
];

export const FINDER_SOURCES = {
  global: GLOBAL,
  regional: [
    ...DIRECTORIES,
    ...DISCOVERIES.map(
      ([country, language]): FinderSource => ({
        name: `${country} TLD Discovery (${language})`,
        coverage: `${country} country-TLD discovery`,
        country,
        words: WORDS[language],
      }),
    ),
  ],
  hashtags: [
    "#BlackOwnedBusiness",
    "#BuyBlack",
    "#SupportBlackBusiness",
    "#BlackOwnedUK",
    "#BlackOwnedToronto",
    "#BlackOwnedSouthAfrica",
    "#BlackOwnedNG",
    "#BlackOwnedJA",
  ],
};

const FIRST = {
  US: "United States",
  CA: "Canada",
  GB: "United Kingdom",
  NG: "Nigeria",
  GH: "Ghana",
  ZA: "South Africa",
  KE: "Kenya",
  JM: "Jamaica",
  TT: "Trinidad & Tobago",
  FR: "France",
  BR: "Brazil",
  DE: "Germany",
  ET: "Ethiopia",
  HT: "Haiti",
  BB: "Barbados",
};
const MORE = {
  AO: "Angola",
  BJ: "Benin",
  BW: "Botswana",
  BF: "Burkina Faso",
  CV: "Cabo Verde",
  CI: "Côte d’Ivoire",
  SZ: "Eswatini",
  GM: "Gambia",
  GN: "Guinea",
  GW: "Guinea-Bissau",
  LS: "Lesotho",
  LR: "Liberia",
  MW: "Malawi",
  ML: "Mali",
  MZ: "Mozambique",
  NA: "Namibia",
  NE: "Niger",
  SN: "Senegal",
  SL: "Sierra Leone",
  TG: "Togo",
  ZM: "Zambia",
  ZW: "Zimbabwe",
};
/** Those that most people ask for come first, then all others for which there is a row. */
export const FINDER_COUNTRIES = Object.entries({ ...FIRST, ...MORE }).map(([value, label]) => ({ value, label }));

const SEARCH = "https://duckduckgo.com/?q=";
export const searchAddress = (...words: readonly string[]): string =>
  SEARCH +
  encodeURIComponent(
    words
      .map((word) => word.trim())
      .filter(Boolean)
      .join(" "),
  );

/** Where a row leads for somebody who looks for `wanted`: "bakery", and where. */
export function addressFor({ name, address, country, words }: FinderSource, ...wanted: readonly string[]): string {
  if (address) return address;
  if (words && country) return searchAddress(`site:.${country.toLowerCase()}`, ...wanted, words);
  // Nobody writes what stands in brackets.
  return searchAddress(`"${name.replace(/ \(.*/, "")}"`, ...wanted);
}
