export const CATEGORIES = [
  "All",
  "The Paper",
  "Current News",
  "Exhibits",
  "University",
  "Kelmora",
  "Repository",
  "Kulimba",
] as const;
export type Category = (typeof CATEGORIES)[number];

/** One card of the feed, and a door into a corner of the house. */
export interface FeedItem {
  readonly cat: Category;
  readonly patch: string;
  readonly title: string;
  readonly body: string;
  readonly meta: string;
  /** In the site's folder. */
  readonly href: string;
}

export const categoryOf = (text: string | null): Category => CATEGORIES.find((cat) => cat === text) ?? "All";

/** The words are one phrase, as they were typed. */
export const passes = ({ cat, title, body, meta }: FeedItem, chosen: Category, query: string): boolean =>
  (chosen === "All" || cat === chosen) && `${title} ${body} ${meta}`.toLowerCase().includes(query.toLowerCase());
