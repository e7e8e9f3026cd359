import { pageFrom } from "../crossing/roads.ts";
import { hrefOf, stands } from "../site/addresses.ts";

/** A page of any house of the family, as the server names it in its lines: nothing it says can lead elsewhere. */
export function familyAddress(site: string, page: string): string {
  const wanted = pageFrom(page);
  if (site === "game") return hrefOf("downloads/index.html", "#embric");
  if (site !== "zerun") return hrefOf("kelmora-link.html", `?to=${encodeURIComponent(wanted)}`);
  const [path = "", query] = wanted.split("?");
  return stands(path) ? hrefOf(path, query === undefined ? "" : `?${query}`) : hrefOf("index.html");
}
