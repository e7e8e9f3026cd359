import type { Member } from "#common/members/member.ts";
import { memberNow } from "#common/members/records.ts";
import { rankName } from "#common/members/standing.ts";
import { hrefOf } from "../site/addresses.ts";

/** Puts whoever is signed in where the page names them, and the number of their seals beside it. */
export function paintMember(member = memberNow()): void {
  document.documentElement.toggleAttribute("data-signed-in", Boolean(member));
  // The chip may say where to go on from the sign-in: "?next=dashboard.html".
  for (const chip of document.querySelectorAll<HTMLElement>("[data-member]"))
    chip.replaceChildren(member ? named(member) : link(hrefOf("login.html", chip.dataset.member), "Sign in"));
  const seals = member?.achievements.length;
  for (const count of document.querySelectorAll("[data-seals]")) count.textContent = seals ? String(seals) : "";
}

function named({ name, rank }: Member) {
  const account = link(hrefOf("account.html"), name);
  account.title = "Your account";
  const standing = document.createElement("span");
  standing.textContent = ` · ${rankName(rank)}`;
  account.append(standing);
  return account;
}

function link(href: string, text: string) {
  const made = document.createElement("a");
  made.href = href;
  const name = document.createElement("b");
  name.textContent = text;
  made.append(name);
  return made;
}
