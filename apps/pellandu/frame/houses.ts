/** The houses that share one account, by the names that the server has for them. */
export const HOUSES = {
  kelmora: { name: "Kelmora", means: "the living planet", color: "#3f8a66" },
  zerun: { name: "The Osmera Pellandu", means: "the paper", color: "#b0455c" },
  lorvane: { name: "Lorvane", means: "the school", color: "#b0763c" },
} as const;
