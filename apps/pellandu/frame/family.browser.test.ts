import { beforeEach, expect, test } from "vitest";
import { familyAddress } from "./family-address.ts";
import { beginning } from "./launcher.tsx";

const WINDOWS = "Mozilla/5.0 (Windows NT 10.0; Win64; x64)";

beforeEach(() => localStorage.clear());

test.each([
  ["Mozilla/5.0 (Linux; Android 14) Mobile", "2026-12-31", [], { is: "away" }],
  [WINDOWS, "2026-11-14", [], { is: "none" }],
  [WINDOWS, "2026-11-15", [], { is: "connecting", edition: { id: "lite" } }],
  [WINDOWS, "2026-12-26", [], { is: "choose", isFirst: true }],
  [WINDOWS, "2026-12-26", ["prime"], { is: "connecting", edition: { id: "prime" } }],
  [
    WINDOWS,
    "2026-12-26",
    ["prime", "lite"],
    { is: "choose", isFirst: false, editions: [{ id: "prime" }, { id: "lite" }] },
  ],
  [WINDOWS, "2026-12-25", ["prime", "x"], { is: "connecting", edition: { id: "lite" } }],
])("the launcher on %s at %s with %j", (agent, day, known, state) => {
  expect(beginning(agent, day, known)).toMatchObject(state);
});

test.each([
  ["zerun", "legal/terms.html", "legal/terms.html"],
  ["zerun", "nowhere.html", "index.html"],
  ["zerun", "javascript:alert(1)", "index.html"],
  ["kelmora", "member.html?u=ama", "kelmora-link.html?to=member.html%3Fu%3Dama"],
  ["kelmora", "//other.example", "kelmora-link.html?to=index.html"],
  ["game", "../../x", "downloads/index.html#embric"],
])("a line of %s about %s leads to %s", (site, page, address) => {
  expect(familyAddress(site, page)).toBe(address);
});
