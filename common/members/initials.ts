const TITLE = /^\s*(chief|griot-bra|warrior|elder|cartographer|navigator|crew|pellandu)\s+/i;

/** Two letters for a person without a picture. */
export function initials(name: string): string {
  const words = name.replace(TITLE, "").trim().split(/\s+/);
  // "Rosa 🌻 Delgado" has two names.
  const named = words.filter((word) => /^[\p{L}\p{N}]/u.test(word));
  const [first, second] = named.length ? named : words;
  const letter = (word = "") => [...word].slice(0, 1).join("").toUpperCase();
  return letter(first) + letter(second) || "✦";
}
