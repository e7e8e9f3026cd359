/** Where the pages of the sister house stand in the application that this package holds in its place. */
const ROADS: Readonly<Record<string, string>> = {
  "index.html": "#/",
  "kelmora.html": "#/world",
  "lorvane/index.html": "#/learn",
  "lorvane/core.html": "#/learn/catalog",
  "lorvane/schools.html": "#/learn/catalog",
  "lorvane/pathways.html": "#/learn/careers",
  "lorvane/map.html": "#/learn/careers",
  "lorvane/placement.html": "#/learn/placement",
  "lorvane/opportunities.html": "#/learn/opportunities",
  "lorvane/passport.html": "#/learn/passport",
  "lorvane/ladder.html": "#/me",
  "lorvane/policies.html": "#/page/policies",
  "member.html": "#/me",
  "business/index.html": "#/market",
};

const HOME = "index.html";

/** A page of the sister house, as an address names it. Anything that could lead elsewhere leads to its home. */
export const pageFrom = (to: string | null): string =>
  to && /^[\w-][\w/.?=&-]*$/.test(to) && !to.includes("..") ? to : HOME;

/** The same page in the application. */
export function roadTo(page: string): string {
  const { pathname, searchParams } = new URL(page, "http://kelmora/");
  const path = pathname.slice(1);
  const course = searchParams.get("c");
  if (path === "lorvane/course.html" && course) return `#/learn/course/${encodeURIComponent(course)}`;
  const handle = searchParams.get("u");
  if (path === "member.html" && handle) return `#/member/${encodeURIComponent(handle)}`;
  const [, land] = /^domains\/([a-z-]+)\.html$/.exec(path) ?? [];
  if (land) return `#/world/region/${land}`;
  return Object.hasOwn(ROADS, path) ? ROADS[path]! : "#/";
}
