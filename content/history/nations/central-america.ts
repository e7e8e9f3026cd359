import type { NationRecord } from "./nation.ts";

export const CENTRAL_AMERICA: readonly NationRecord[] = [
  {
    country: "Guatemala",
    lat: 14.6,
    lng: -90.5,
    region: "Central America",
    power: "es",
    colonized: "1524",
    abolition: "1824",
    slavery: "1524–1824",
    independence: "Sept 15, 1821",
    story:
      "The Act of Independence of Central America was signed in Guatemala City on September 15, 1821, ending nearly three centuries of Spanish rule without a battle.",
    capital: "Guatemala City",
    figures: "José Cecilio del Valle, Pedro Molina, María Dolores Bedoya, Atanasio Tzul",
    deep: "Pedro de Alvarado’s army broke the K’iche’ kingdom in 1524. Maya communities were made to pay tribute and labor, and again and again they refused: in 1820 Atanasio Tzul led Totonicapán against the tribute. The men who signed in 1821 were of the capital’s elite, and land and power stayed in few hands.",
    fact: "The Popol Vuh, the K’iche’ account of creation, survives because Maya nobles wrote it down in the 1550s in the letters their conquerors had taught them.",
    guide: {
      iso: "gt",
      contribution:
        "Maya astronomers and scribes counted with a zero, followed Venus over centuries and left the fullest written record of the ancient Americas.",
      ancestral:
        "Tikal and dozens of other Maya cities rose in the northern forest. In the highlands the K’iche’, Kaqchikel and their neighbors ruled kingdoms of their own.",
      colonial:
        "From Santiago, today’s Antigua, Spain governed the lands from Chiapas to Costa Rica. Indigo, cacao and forced village labor paid for it.",
      current: "A republic in which more than twenty Mayan languages are spoken beside Spanish, Xinka and Garifuna.",
      timeline: [
        ["c. 250–900", "Maya cities of the lowlands flourish."],
        ["1524", "Alvarado defeats the K’iche’ and burns their capital."],
        ["1773", "Earthquakes ruin Santiago, and the capital is moved."],
        ["1821", "Central America declares itself independent of Spain."],
        ["1824", "The federal assembly in Guatemala City abolishes slavery."],
        ["1996", "Peace accords end 36 years of war, in which most of the dead were Maya."],
      ],
    },
  },
  {
    country: "Belize",
    lat: 17.25,
    lng: -88.77,
    region: "Central America",
    power: "gb",
    colonized: "1638",
    abolition: "1834",
    slavery: "1724–1834",
    independence: "Sept 21, 1981",
    story:
      "Belize governed itself from 1964 but waited seventeen more years for independence, because Guatemala claimed its land. The flag was raised on September 21, 1981.",
    capital: "Belmopan",
    figures: "George Price, Philip Goldson, Antonio Soberanis",
    deep: "English woodcutters settled on the coast in the seventeenth century, and enslaved Africans felled the logwood and mahogany that made them rich. Workers led by Antonio Soberanis demanded bread and wages in 1934. George Price’s movement of the 1950s turned that anger into a party and then into a state.",
    fact: "The Garifuna, exiled from St. Vincent by Britain in 1797, reached this coast a few years later; their language, music and dance are honored by UNESCO.",
    guide: {
      iso: "bz",
      position: [17.5, -88.2],
      contribution:
        "Garifuna drumming and punta came through Belize to the world, and punta rock was born here around 1980.",
      ancestral:
        "Maya cities such as Caracol and Lamanai stood here. Lamanai was still lived in when the Spanish arrived, and its people burned the friars’ church.",
      colonial:
        "The settlement lived from timber cut by enslaved men in camps far up the rivers. It became the colony of British Honduras in 1862.",
      current:
        "A parliamentary democracy and member of the Caribbean Community. Guatemala’s claim to its land was put to the International Court of Justice in 2019.",
      timeline: [
        ["c. 700", "Caracol is one of the great Maya cities."],
        ["1638", "English sailors settle at the mouth of the Belize River, by tradition."],
        ["1798", "Settlers, free and enslaved, drive off a Spanish fleet at St. George’s Caye."],
        ["1838", "Apprenticeship ends and the enslaved are fully free."],
        ["1964", "British Honduras gains self-government."],
        ["1981", "Belize becomes independent."],
      ],
    },
  },
  {
    country: "El Salvador",
    lat: 13.7,
    lng: -89.2,
    region: "Central America",
    power: "es",
    colonized: "1524",
    abolition: "1824",
    slavery: "1524–1824",
    independence: "Sept 15, 1821",
    story:
      "San Salvador rose against Spain in 1811, ten years early. Independence came with the rest of Central America on September 15, 1821.",
    capital: "San Salvador",
    figures: "José Matías Delgado, Manuel José Arce, Anastasio Aquino",
    deep: "The Pipil of Cuzcatlán fought Alvarado’s army in 1524 and gave way only after years of war. Indigo made the province rich and ruined the people who worked it. Father Delgado led the rising of 1811, and after 1821 El Salvador took up arms rather than be joined to a Mexican empire.",
    fact: "In 1833 Anastasio Aquino led the Nonualco people against land seizures and forced service; by tradition he wore the crown of a saint’s statue.",
    guide: {
      iso: "sv",
      contribution:
        "Joya de Cerén, a farming village buried by ash around 600, shows the daily life of ordinary Mesoamericans as no other place does.",
      ancestral:
        "The Pipil, who spoke Nawat, held the lordship of Cuzcatlán. The Lenca lived beyond the Lempa River in the east.",
      colonial:
        "Villages lost land to indigo estates, and families were driven to work in the dye vats, where sickness was common.",
      current:
        "The smallest and most densely peopled country of mainland America. Nawat, close to dying out, is being taught to children again.",
      timeline: [
        ["c. 600", "An eruption buries the village of Joya de Cerén."],
        ["1524", "Pipil warriors meet Alvarado’s army at Acajutla."],
        ["1811", "San Salvador rises against the colonial government."],
        ["1821", "Central America declares its independence."],
        ["1932", "The army kills thousands of Nawat-speaking villagers after a rising."],
        ["1992", "Peace accords end twelve years of civil war."],
      ],
    },
  },
  {
    country: "Honduras",
    lat: 14.1,
    lng: -87.2,
    region: "Central America",
    power: "es",
    colonized: "1524",
    abolition: "1824",
    slavery: "1524–1824",
    independence: "Sept 15, 1821",
    story:
      "Honduras left Spain with its neighbors on September 15, 1821. A Honduran, José Cecilio del Valle, wrote the act that declared it.",
    capital: "Tegucigalpa",
    figures: "José Cecilio del Valle, Dionisio de Herrera, Francisco Morazán, Lempira",
    deep: "Lempira, a leader of the Lenca, held the mountains against Spain until he was killed in the 1530s. Silver mines then consumed the labor of Indigenous people and Africans. After independence Francisco Morazán tried to keep Central America one republic; he was shot in 1842 with the union in ruins.",
    fact: "On April 12, 1797 Britain set down some 2,000 exiled Garifuna on the island of Roatán; from there they spread along the whole coast of Central America.",
    guide: {
      iso: "hn",
      contribution:
        "The Hieroglyphic Stairway of Copán carries more than 2,000 glyphs, the longest known Maya inscription.",
      ancestral:
        "Copán was the southeastern capital of the Maya world until about 800. The Lenca, Tolupan, Pech and Miskito peopled the mountains and the coast.",
      colonial:
        "Spain came for silver and for captives to ship to the islands. The Caribbean coast was long beyond its reach.",
      current:
        "A republic whose Garifuna communities have won judgments for their land at the Inter-American Court of Human Rights.",
      timeline: [
        ["426", "K’inich Yax K’uk’ Mo’ founds the dynasty of Copán."],
        ["1537", "Lempira leads the Lenca in war against the Spanish."],
        ["1797", "The exiled Garifuna arrive at Roatán."],
        ["1821", "Central America declares its independence."],
        ["1838", "Honduras leaves the Central American federation."],
        ["1954", "Banana workers hold out in a strike of more than two months and win the right to organize."],
      ],
    },
  },
  {
    country: "Nicaragua",
    lat: 12.1,
    lng: -86.2,
    region: "Central America",
    power: "es",
    colonized: "1524",
    abolition: "1824",
    slavery: "1524–1824",
    independence: "Sept 15, 1821",
    story:
      "Nicaragua became independent of Spain with the rest of Central America on September 15, 1821, and a state on its own in 1838.",
    capital: "Managua",
    figures: "Miguel Larreynaga, Cleto Ordóñez, Diriangén",
    deep: "The cacique Diriangén attacked the first Spaniards in 1523. In the decades that followed tens of thousands of people were branded and shipped away to be sold, most of them to Panama and Peru. The Caribbean coast, home of the Miskito and of Creole communities, stayed outside Spanish rule and joined Nicaragua only in 1894.",
    fact: "The American William Walker made himself president in 1856 and brought slavery back; the armies of Central America drove him out within a year.",
    guide: {
      iso: "ni",
      contribution:
        "The poet Rubén Darío, born in a village that now bears his name, changed how Spanish verse sounds on both sides of the Atlantic.",
      ancestral:
        "The Chorotega and the Nicarao farmed the Pacific plain. Miskito, Mayangna and Rama lived by the rivers of the east.",
      colonial:
        "Granada and León, both founded in 1524, ruled over a people that the slave trade and disease had cut to a fraction.",
      current:
        "A republic. Since 1987 its law has recognized autonomous regions on the Caribbean coast, where English Creole and Miskito are spoken.",
      timeline: [
        ["1523", "Diriangén attacks the expedition of Gil González Dávila."],
        ["1524", "Granada and León are founded."],
        ["1821", "Central America declares its independence."],
        ["1857", "William Walker, who had restored slavery, is driven out."],
        ["1927–1934", "Augusto César Sandino fights the occupation by US marines and is murdered after making peace."],
        ["1979", "A revolution ends the rule of the Somoza family."],
      ],
    },
  },
  {
    country: "Costa Rica",
    lat: 9.9,
    lng: -84.1,
    region: "Central America",
    power: "es",
    colonized: "1561",
    abolition: "1824",
    slavery: "1561–1824",
    independence: "Sept 15, 1821",
    story:
      "Independence was signed in distant Guatemala on September 15, 1821. The news reached Costa Rica by mule about a month later.",
    capital: "San José",
    figures: "Juan Mora Fernández, Gregorio José Ramírez, Pablo Presbere",
    deep: "Spain’s settlers came late and found little gold. The Bribri and Cabécar of Talamanca never bowed: in 1709 Pablo Presbere led a rising for which he was shot in Cartago the next year. Juan Mora Fernández, a teacher, became the first head of state and built schools and roads.",
    fact: "Costa Rica abolished its army on December 1, 1948; a sledgehammer was taken to the wall of the barracks in San José, now the National Museum.",
    guide: {
      iso: "cr",
      contribution:
        "The country has lived without an army since 1948 and put the money into schools and clinics, an example studied the world over.",
      ancestral:
        "The Diquís people carved near-perfect stone spheres, some over two meters across. Huetar, Bribri and Cabécar lived in the valleys and hills.",
      colonial:
        "It was a poor and remote province of small farms, and of cacao groves on the Caribbean side worked by enslaved Africans.",
      current: "A democracy of long standing, called multiethnic and pluricultural by its own constitution since 2015.",
      timeline: [
        ["c. 500–1500", "Stone spheres are carved in the Diquís delta."],
        ["1561", "Juan de Cavallón leads the first lasting Spanish settlement."],
        ["1709", "Pablo Presbere leads the rising of Talamanca."],
        ["1821", "Central America declares its independence."],
        ["1871–1890", "Workers from Jamaica, China and Italy build the railroad to Limón."],
        ["1949", "A new constitution opens full citizenship to Afro–Costa Ricans."],
      ],
    },
  },
  {
    country: "Panama",
    lat: 9.0,
    lng: -79.5,
    region: "Central America",
    power: "es",
    colonized: "1510",
    abolition: "1851",
    slavery: "c. 1513–1851",
    independence: "Nov 3, 1903",
    story:
      "Panama freed itself from Spain on November 28, 1821 and joined Colombia. It left Colombia on November 3, 1903, with American warships standing by.",
    capital: "Panama City",
    figures: "José de Fábrega, Manuel Amador Guerrero, Victoriano Lorenzo, Bayano",
    deep: "The silver of Peru crossed the isthmus on the backs of mules and of enslaved Africans, many of whom escaped; their king Bayano fought Spain in the 1550s. The United States backed the separation of 1903 and took control of a canal zone ten miles wide. Panama recovered the canal at noon on December 31, 1999.",
    fact: "Most of those who dug the Panama Canal came from the Caribbean, above all Barbados and Jamaica; they were paid on a lower roll than white Americans.",
    guide: {
      iso: "pa",
      colonized: "1501",
      contribution:
        "The canal joins two oceans. West Indian laborers dug it, and more than 5,600 workers died in the American years of building alone.",
      ancestral:
        "The Guna, Ngäbe, Emberá and their neighbors lived on the isthmus. Goldsmiths of Coclé made some of the finest work in the Americas.",
      colonial:
        "Panama was Spain’s bridge between the oceans. Treasure, merchants and captive Africans passed through Nombre de Dios and Portobelo.",
      current:
        "A republic that has run the canal itself since the last day of 1999. Several Indigenous peoples govern their own comarcas.",
      timeline: [
        ["1501", "Rodrigo de Bastidas sails along the coast."],
        ["1552–1558", "Bayano leads a free community of escaped Africans."],
        ["1821", "Panama breaks with Spain and joins Colombia."],
        ["1903", "Panama separates from Colombia."],
        ["1925", "The Guna rise and win respect for their ways and land."],
        ["1999", "The canal passes into Panama’s hands."],
      ],
    },
  },
];
