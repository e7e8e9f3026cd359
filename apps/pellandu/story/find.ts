import { leadOn } from "#kit/host/trail.ts";
import { storyHref } from "./address.ts";

const host = document.querySelector<HTMLElement>('[data-live="story/find.ts"]')!;
const slug = new URLSearchParams(location.search).get("s") ?? "";
const [opening, nowhere] = host.querySelectorAll("article");

if (host.dataset.slugs!.split(" ").includes(slug)) leadOn(storyHref(slug));
else if (!(await showOwn())) {
  opening!.remove();
  nowhere!.hidden = false;
}

/** False when there is none by that name, or none that whoever is signed in may read. */
async function showOwn(): Promise<boolean> {
  if (!slug.startsWith("zerun-")) return false;
  const { drawOwn } = await import("./show-own.tsx");
  return drawOwn(slug.slice("zerun-".length), host).catch(() => false);
}
