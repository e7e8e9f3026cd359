import { hasPage } from "#common/applications/pages.ts";

/** A whole page that Kelmora shows in a frame of its own. */
export interface Framed {
  title: string;
  /** Two letters for its badge. */
  mark: string;
  /** Its page, beside Kelmora's. */
  src: string;
  subtitle: string;
}

const EMBEDDED_APPS: Readonly<Record<string, Framed>> = {
  fennic: { title: "Tavrin Fennic", mark: "TF", src: "fennic-2/index.html", subtitle: "Record · Sheets · Slides" },
  study: {
    title: "Lorvane Study",
    mark: "LS",
    src: "lorvane-study/index.html",
    subtitle: "Notes · flashcards · study plans",
  },
  globe: {
    title: "History Globe",
    mark: "HG",
    src: "globe/index.html",
    subtitle: "Colonial & Black History in 3D",
  },
};

/** Nothing where this package doesn't hold the page. */
export function framedApp(id: string): Framed | undefined {
  const app = Object.hasOwn(EMBEDDED_APPS, id) ? EMBEDDED_APPS[id]! : undefined;
  return app && hasPage(`kelmora/${app.src}`) ? app : undefined;
}
