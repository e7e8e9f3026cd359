/** The desk encyclopedia, volume I. `shelf` names works of the catalog. */
export const VOLUME_I = [
  {
    term: "Abolition",
    kicker: "Movement · 18th–19th century",
    body: "The long work of ending the slave trade and then slavery itself, by law, by purchase, by flight and by arms. Those who had been enslaved began it, and their testimony carried it.",
    shelf: ["equiano-1789", "douglass-1845", "jacobs-1861"],
  },
  {
    term: "Barracoon",
    kicker: "Place · Trade infrastructure",
    body: "A pen or shed on the coast in which captives were held until a ship had its cargo. Some waited there for weeks.",
    shelf: ["equiano-1789"],
  },
  {
    term: "Literacy as Liberation",
    kicker: "Theme · Common Knowledge",
    body: "Many slave states forbade teaching enslaved people to read. Those who learned it all the same wrote passes, petitions and books.",
    shelf: ["douglass-1845", "jacobs-1861"],
  },
  {
    term: "Middle Passage",
    kicker: "Passage · The crossing",
    body: "The weeks between Africa and the Americas, below deck and in chains. Of some twelve and a half million people who were put aboard, almost two million did not live to land.",
    shelf: ["equiano-1789"],
  },
  {
    term: "Self-Emancipation",
    kicker: "Act · Reclaiming the self",
    body: "To free oneself: by running, by hiding, by buying one’s own person, by joining an army. The law called it theft.",
    shelf: ["douglass-1845", "jacobs-1861"],
  },
  {
    term: "Slave Narratives",
    kicker: "Shelf · The Archives",
    body: "Lives told by those who had been enslaved, in print since the eighteenth century. Readers bought them by the thousand, and lawmakers had to answer them.",
    shelf: ["equiano-1789", "douglass-1845", "jacobs-1861"],
  },
] as const;
