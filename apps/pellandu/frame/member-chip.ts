import type { Member } from "#common/members/member.ts";
import { memberNow } from "#common/members/records.ts";
import { rankName } from "#common/members/standing.ts";
import { hrefOf, stands } from "../site/addresses.ts";

/** Puts whoever is signed in where the page names them, and the number of their seals beside it. */
export function paintMember(member = memberNow()): void {
  document.documentElement.toggleAttribute("data-signed-in", Boolean(member));
  for (const chip of document.querySelectorAll("[data-member]"))
    chip.replaceChildren(...(member ? named(member) : visitor()));
  const seals = member?.achievements.length;
  for (const count of document.querySelectorAll("[data-seals]")) count.textContent = seals ? String(seals) : "";
}

function named(member: Member) {
  const account = link(hrefOf(member.server && stands("account.html") ? "account.html" : "login.html"), member.name);
  account.title = "Your account";
  const rank = document.createElement("span");
  rank.textContent = ` · ${rankName(member.rank)}`;
  account.append(rank);
  return [account];
}

const visitor = () => [link(hrefOf("login.html"), "Sign in")];

function link(href: string, text: string) {
  const made = document.createElement("a");
  made.href = href;
  const name = document.createElement("b");
  name.textContent = text;
  made.append(name);
  return made;
}
