import { COURSES } from "#content/courses/courses.ts";
import { COURSE_IDS, COURSE_TITLES } from "#content/courses/titles.ts";
import { FIGURES } from "#content/history/lives.ts";
import { type CollectionId as Shelf, WORKS } from "#content/history/works.ts";

export type CollectionId = Shelf | "workbooks" | "osmera";

/** One work as the catalog shows it. */
export interface Entry {
  readonly id: string;
  readonly title: string;
  readonly subtitle?: string;
  readonly creator?: string;
  readonly collection: CollectionId;
  readonly era?: string;
  readonly language: string;
  readonly rights: string;
  readonly type: string;
  readonly date: string;
  readonly year: number;
  readonly subjects: readonly string[];
  readonly about: string;
  readonly related: readonly string[];
  /** Pages that tell more: a name, and an address in the site's folder. */
  readonly doors: readonly (readonly [name: string, address: string])[];
}

/** In the United States, on the first day of 2027. Until 1963 a copyright had to be renewed there, and many were not. */
const rightsOf = (year: number) =>
  year < 1932 ? "Public domain in the United States" : year < 1964 ? "May still be in copyright" : "In copyright";

const books: Entry[] = WORKS.map(({ citedBy, ...work }) => ({
  ...work,
  rights: rightsOf(work.year),
  related: WORKS.filter(
    ({ id, citedBy: others }) => id !== work.id && others.some((life) => citedBy.includes(life)),
  ).map(({ id }) => id),
  doors: citedBy.map((slug) => [
    `Cited in the life of ${FIGURES.find((life) => life.slug === slug)!.name}`,
    `history/profiles/${slug}.html`,
  ]),
}));

const YEAR = 2026;
const OURS = { language: "English", rights: "The house’s own", date: String(YEAR), year: YEAR, related: [] } as const;

const workbooks: Entry[] = COURSE_IDS.map((id) => ({
  ...OURS,
  id,
  title: COURSE_TITLES[id],
  creator: "The Lorvane",
  collection: "workbooks",
  type: "Course",
  subjects: ["Courses"],
  about: COURSES.find((course) => course.id === id)?.desc ?? "",
  doors: [["Open the course", `kelmora-link.html?to=${encodeURIComponent(`lorvane/course.html?c=${id}`)}`]],
}));

const exhibit = (id: string, title: string, era: string, about: string): Entry => ({
  ...OURS,
  id,
  title,
  creator: "The History Wing",
  collection: "osmera",
  type: "Exhibit",
  era,
  subjects: ["Exhibits"],
  about,
  doors: [["Enter the gallery", `history/${id}.html`]],
});

const founders: Entry[] = [
  exhibit("era-of-dominion", "The Era of Dominion", "Ancient world", "The powers of the Nile valley, 3500–1500 BCE."),
  exhibit("era-of-prosperity", "Era of Prosperity", "Ancient world", "Kingdoms, crafts and roads, 1000 BCE – 500 CE."),
  exhibit("era-of-science", "Era of Science", "Kingdoms and empires", "Scholars, healers and builders, 500–1500."),
  exhibit(
    "era-of-bondage",
    "West Africa & the Transatlantic Slave Trade",
    "Slavery and resistance",
    "Who lived on the coast, who sold and who bought, and what was left behind.",
  ),
  exhibit(
    "the-first-rebellion",
    "The First Rebellion",
    "Slavery and resistance",
    "Resistance and the laws in its way, 1740–1900.",
  ),
  exhibit("dusken-in-history", "Dusken in History", "Freedom movements", "Thirty lives across three eras."),
];

export const ENTRIES: readonly Entry[] = [...founders, ...workbooks, ...books];
