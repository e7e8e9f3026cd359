import { expect, test } from "vitest";
import { fmtWhen } from "./events.ts";

test("a day is told where it is known, as books tell it", () => {
  expect(fmtWhen({ year: 1815, date: "1815-06-18" })).toMatch(/18.*1815/);
  // A month alone, too, and Hastings on the 20th.
  expect(fmtWhen({ year: 1916, date: "1916-07-01" })).toMatch(/^\D+1916$/);
  expect(fmtWhen({ year: 1066, date: "1066-10-20" })).toBe("1066");
  expect(fmtWhen({ year: -480, date: "" })).toBe("480 BCE");
});
