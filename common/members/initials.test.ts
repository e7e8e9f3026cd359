import { expect, test } from "vitest";
import { initials } from "./initials.ts";

test.each([
  ["Ama Serwaa Mensah", "AS"],
  ["Chief Amadi Ironwood", "AI"],
  ["griot-bra Kofi", "K"],
  ["Elder Oak", "O"],
  ["Chief", "C"],
  ["Crewe", "C"],
  ["élodie", "É"],
  ["Rosa 🌻 Delgado", "RD"],
  ["🌻", "🌻"],
  ["  ", "✦"],
])("%j stands as %s", (name, letters) => expect(initials(name)).toBe(letters));
