import type { NationRecord } from "./nation.ts";

export const CARIBBEAN: readonly NationRecord[] = [
  {
    country: "Cuba",
    lat: 23.1,
    lng: -82.4,
    region: "Caribbean",
    power: "es",
    colonized: "1511",
    abolition: "1886",
    slavery: "c. 1513–1886",
    independence: "May 20, 1902",
    story:
      "Thirty years of war broke Spain’s hold by 1898. American troops then occupied the island, and the Cuban flag rose over Havana on May 20, 1902.",
    capital: "Havana",
    figures: "José Martí, Antonio Maceo, Máximo Gómez, Carlos Manuel de Céspedes",
    deep: "In 1868 the planter Carlos Manuel de Céspedes freed the people he held and called them to arms. Black and white Cubans fought in one army, and the Black general Antonio Maceo refused a peace without abolition. Martí and Maceo both died in the last war. The Platt Amendment left Washington a right to intervene until 1934.",
    fact: "At Baraguá in 1878 General Antonio Maceo told the Spanish commander to his face that he would accept no peace that left slavery standing.",
    guide: {
      iso: "cu",
      contribution:
        "Son, rumba and mambo, made where Yoruba, Kongo and Spanish music met, changed how the whole world dances.",
      ancestral:
        "The Taíno farmed cassava and maize here. Hatuey, a cacique who had fled Hispaniola to warn them, led the first resistance.",
      colonial:
        "In the nineteenth century Cuba became the world’s largest sugar producer. Around 800,000 captive Africans were landed here, most of them after the trade had been outlawed.",
      current:
        "A socialist republic under United States embargo since the 1960s. Afro-Cuban religion and music are at the heart of national life.",
      timeline: [
        ["1512", "Hatuey is burned at the stake."],
        ["1812", "José Antonio Aponte is executed for planning a rising against slavery."],
        ["1868", "The first war of independence begins at La Demajagua."],
        ["1886", "Slavery is abolished."],
        ["1902", "The Republic of Cuba is proclaimed."],
        ["1959", "A revolution takes power in Havana."],
      ],
    },
  },
  {
    country: "Jamaica",
    lat: 18.0,
    lng: -76.8,
    region: "Caribbean",
    power: "gb",
    colonized: "1509",
    abolition: "1834",
    slavery: "c. 1513–1834",
    independence: "Aug 6, 1962",
    story:
      "At midnight, as August 6, 1962 began, the British flag came down in Kingston after 307 years and the black, green and gold of Jamaica went up.",
    capital: "Kingston",
    figures: "Alexander Bustamante, Norman Manley, Paul Bogle, Nanny of the Maroons",
    deep: "Britain took the island from Spain in 1655 and made it a sugar colony of terrible cruelty. Maroons in the mountains won their freedom by treaty in 1739. The Baptist War of 1831 hastened emancipation, the Morant Bay rising of 1865 cost hundreds of lives, and the strikes of 1938 gave birth to unions and parties.",
    fact: "Nearly half a century before independence, a printer named Marcus Garvey set out to unite all people of African descent; he is the country’s first national hero.",
    guide: {
      iso: "jm",
      colonized: "1655",
      contribution:
        "Ska, rocksteady and reggae were made in Kingston’s yards and studios. Reggae has been on UNESCO’s list of living heritage since 2018.",
      ancestral: "The Taíno called the island Xaymaca. They lived in villages by the rivers and traded by canoe.",
      colonial:
        "Around a million captive Africans were landed here. Sugar estates worked them to death and bought more.",
      current:
        "A parliamentary democracy that has kept the British monarch as head of state. A bill to make it a republic came before parliament in 2024.",
      timeline: [
        ["1494", "Columbus lands among the Taíno."],
        ["1655", "An English fleet takes the island from Spain."],
        ["1739", "The Maroons sign treaties that recognize their freedom."],
        ["1831–1832", "Samuel Sharpe leads the Baptist War."],
        ["1834", "Slavery is abolished; full freedom follows in 1838."],
        ["1962", "Jamaica becomes independent."],
      ],
    },
  },
  {
    country: "Trinidad & Tobago",
    lat: 10.7,
    lng: -61.5,
    region: "Caribbean",
    power: "gb",
    colonized: "1592",
    abolition: "1834",
    slavery: "17th c.–1834",
    independence: "Aug 31, 1962",
    story:
      "Under the historian Eric Williams the two islands left the failed West Indies Federation and became independent together on August 31, 1962.",
    capital: "Port of Spain",
    figures: "Eric Williams, Tubal Uriah Butler, Elma Francois, Arthur Cipriani",
    deep: "Spain claimed Trinidad from 1498, settled it in 1592 and lost it to Britain in 1797; Tobago changed hands many times. After slavery more than 140,000 people were brought from India under indenture. Oil workers led by Tubal Uriah Butler struck in 1937, and the movement they began carried the islands to self-rule.",
    fact: "When drums were banned, players turned to bamboo, biscuit tins and at last oil drums; the steelpan they made is now the national instrument.",
    guide: {
      iso: "tt",
      colonized: "1797",
      contribution:
        "The steelpan was invented in the poor quarters of Port of Spain in the 1930s, and calypso carried the news of the day around the world.",
      ancestral:
        "People lived at Banwari Trace some 7,000 years ago. Later the Kalinago, Lokono and others traded between the islands and the Orinoco.",
      colonial:
        "Under Britain, Trinidad became a colony of sugar and cocoa, worked first by enslaved Africans and then by indentured Indians.",
      current: "A republic since 1976. Emancipation Day and Indian Arrival Day are both public holidays.",
      timeline: [
        ["c. 5000 BCE", "People live at Banwari Trace in the south of Trinidad."],
        ["1498", "Columbus reaches Trinidad."],
        ["1797", "Britain takes Trinidad from Spain."],
        ["1834", "Slavery is abolished; full freedom follows in 1838."],
        ["1845", "The first ship brings indentured workers from India."],
        ["1962", "Trinidad and Tobago becomes independent."],
      ],
    },
  },
  {
    country: "Barbados",
    lat: 13.1,
    lng: -59.6,
    region: "Caribbean",
    power: "gb",
    colonized: "1627",
    abolition: "1834",
    slavery: "1627–1834",
    independence: "Nov 30, 1966",
    story:
      "Errol Barrow led Barbados out of 339 unbroken years of British rule on November 30, 1966. On the same day in 2021 it became a republic.",
    capital: "Bridgetown",
    figures: "Errol Barrow, Grantley Adams, Bussa, Sarah Ann Gill",
    deep: "English settlers arrived in 1627 with captive Africans. By mid-century Barbados was the model of the sugar colony, and its slave code of 1661 was copied across the English Americas. Bussa led a great rising in 1816. Slavery ended in 1834, and the forced apprenticeship that followed it in 1838. The riots of 1937 opened the way for unions, the vote and self-government.",
    fact: "When Clement Payne was deported in July 1937 for stirring up the workers of Bridgetown, the island rose; he is now one of its national heroes.",
    guide: {
      iso: "bb",
      contribution: "Kamau Brathwaite and George Lamming gave Caribbean speech its place in world literature.",
      ancestral:
        "Amerindian peoples lived here for many centuries. The island was empty when the English came, after Spanish slave raids.",
      colonial:
        "Sugar covered the island by the 1660s. Enslaved Africans soon outnumbered the English by far and lived short lives.",
      current: "A republic since November 30, 2021, and a leading voice for reparations and for fair climate finance.",
      timeline: [
        ["1627", "English settlers land with ten captive Africans."],
        ["1661", "The slave code is passed."],
        ["1816", "Bussa’s rebellion spreads over the south and east of the island."],
        ["1834", "Slavery is abolished; full freedom follows in 1838."],
        ["1966", "Barbados becomes independent."],
        ["2021", "Barbados becomes a republic with Sandra Mason as its first president."],
      ],
    },
  },
  {
    country: "Bahamas",
    lat: 25.1,
    lng: -77.3,
    region: "Caribbean",
    power: "gb",
    colonized: "1648",
    abolition: "1834",
    slavery: "c. 1650–1834",
    independence: "July 10, 1973",
    story:
      "The Black majority won the government in 1967, and under Lynden Pindling the Bahamas became independent of Britain on July 10, 1973.",
    capital: "Nassau",
    figures: "Lynden Pindling, Milo Butler, Randol Fawkes, Mary Ingraham",
    deep: "The Lucayans who met Columbus in 1492 were carried off to the mines and pearl beds of the Spanish; within a generation the islands stood empty. English settlers came in 1648, and American Loyalists later brought thousands of enslaved people. The Burma Road riot of 1942 and the general strike of 1958 shook the power of the merchants of Bay Street.",
    fact: "In 1841 the people aboard the American slave ship Creole seized her and sailed to Nassau, where all but a few soon walked free.",
    guide: {
      iso: "bs",
      contribution:
        "Junkanoo, the street parade of drums, cowbells and paper costumes that enslaved people kept at Christmas, is now on UNESCO’s list of living heritage.",
      ancestral:
        "The Lucayans, a Taíno people, lived on these islands from about 700. Theirs was the first land in the Americas that Columbus saw.",
      colonial:
        "The soil was thin, and the colony lived from wrecking, salt and smuggling. Enslaved people often worked small plots of their own.",
      current:
        "A parliamentary democracy of some 700 islands, of which about thirty are lived on. Storms and the rising sea are its gravest dangers.",
      timeline: [
        ["1492", "Columbus lands on a Lucayan island."],
        ["1648", "The Eleutheran Adventurers settle from Bermuda."],
        ["1811", "The British navy begins to land Africans taken off slave ships."],
        ["1834", "Slavery is abolished; full freedom follows in 1838."],
        ["1967", "Majority rule begins."],
        ["1973", "The Bahamas becomes independent."],
      ],
    },
  },
  {
    country: "Grenada",
    lat: 12.1,
    lng: -61.7,
    region: "Caribbean",
    power: "gb",
    colonized: "1649",
    abolition: "1834",
    slavery: "c. 1650–1834",
    independence: "Feb 7, 1974",
    story:
      "Grenada became independent on February 7, 1974 in the midst of a general strike, by the light of bottle torches, because the power workers were out too.",
    capital: "St. George’s",
    figures: "Eric Gairy, T. A. Marryshow, Julien Fédon, Maurice Bishop",
    deep: "France took the island from the Kalinago in the 1650s and ceded it to Britain in 1763. Julien Fédon, a free planter of color, led an army of the enslaved that held most of Grenada for over a year from 1795. Eric Gairy rose through the strikes of 1951; Maurice Bishop overthrew him in 1979.",
    fact: "In 1795 Julien Fédon and the enslaved who joined him held nearly all of Grenada except the capital; when they were beaten he vanished and was never found.",
    guide: {
      iso: "gd",
      colonized: "1763",
      contribution:
        "T. A. Marryshow, a Grenadian newspaper editor, argued for a united and self-governing West Indies decades before it was tried.",
      ancestral:
        "The Kalinago called the island Camerhogne. In the 1650s, by French accounts, their last defenders leapt from a cliff in the north rather than surrender.",
      colonial:
        "Sugar, coffee and cocoa were grown by enslaved Africans, first for French and then for British owners. Nutmeg came after freedom.",
      current:
        "A parliamentary democracy known as the Spice Isle, with nutmeg on its flag. Carriacou keeps its Big Drum dances, which name African nations.",
      timeline: [
        ["1649", "French settlers arrive from Martinique."],
        ["1763", "France cedes Grenada to Britain."],
        ["1795–1796", "Julien Fédon leads a great rebellion."],
        ["1834", "Slavery is abolished; full freedom follows in 1838."],
        ["1974", "Grenada becomes independent."],
        ["1983", "Maurice Bishop is killed, and United States troops invade."],
      ],
    },
  },
  {
    country: "Dominica",
    lat: 15.4,
    lng: -61.3,
    region: "Caribbean",
    power: "gb",
    colonized: "1763",
    abolition: "1834",
    slavery: "c. 1700–1834",
    independence: "Nov 3, 1978",
    story:
      "Dominica became a republic on its first day of independence, November 3, 1978, exactly 485 years after Columbus had sighted it.",
    capital: "Roseau",
    figures: "Patrick John, Edward Oliver LeBlanc, Eugenia Charles, Phyllis Shand Allfrey",
    deep: "The Kalinago held their mountains so well that France and Britain agreed to leave the island neutral. Britain took it in 1763. Maroon bands under leaders such as Jacko and Balla lived free in the forest for decades. From 1838 the assembly had a Black majority, until Britain had half its members appointed instead of elected.",
    fact: "The Kalinago still hold land of their own in Dominica: a territory in the northeast, set aside in 1903 and governed by an elected chief.",
    guide: {
      iso: "dm",
      contribution: "Dominica kept alive what other islands lost: a Kalinago community, its canoes and its basketwork.",
      ancestral:
        "The Kalinago called the island Waitukubuli, “tall is her body”. Their canoes traded and raided the length of the eastern Caribbean.",
      colonial:
        "Coffee and then sugar were grown on narrow strips of coast. The steep forest behind belonged to the Maroons.",
      current:
        "A republic whose head of state is a president. In 2023 its parliament chose Sylvanie Burton, a Kalinago woman, for the office.",
      timeline: [
        ["1493", "Columbus sights the island on a Sunday and names it so."],
        ["1763", "Dominica is ceded to Britain."],
        ["1814", "Jacko, a Maroon chief for over forty years, is killed in the forest."],
        ["1834", "Slavery is abolished; full freedom follows in 1838."],
        ["1978", "Dominica becomes independent as a republic."],
        [
          "1980",
          "Eugenia Charles is the first woman to lead an independent Caribbean state’s government as prime minister.",
        ],
      ],
    },
  },
  {
    country: "St. Lucia",
    lat: 14.0,
    lng: -61.0,
    region: "Caribbean",
    power: "gb",
    colonized: "1660",
    abolition: "1834",
    slavery: "c. 1660–1834",
    independence: "Feb 22, 1979",
    story:
      "St. Lucia, which France and Britain had taken from each other fourteen times, came into its own hands on February 22, 1979.",
    capital: "Castries",
    figures: "John Compton, George Charles, Allan Louisy",
    deep: "The island passed back and forth until 1814, and through it all enslaved people grew its sugar. France’s abolition of 1794 set them free; when Britain came to restore slavery, the brigands, an army of the freed, beat it in 1795 and held the woods for two more years. Sugar workers and their unions later led the way to self-rule.",
    fact: "St. Lucia has more Nobel laureates for its size than almost any nation: the economist Arthur Lewis and the poet Derek Walcott, both born on January 23.",
    guide: {
      iso: "lc",
      contribution:
        "Arthur Lewis explained how poor economies grow and was the first Black person to win a Nobel Prize in a science; Derek Walcott wrote Omeros.",
      ancestral:
        "The Kalinago drove off an English landing in 1605 and another settlement in 1640. They are thought to have called the island Iouanalao.",
      colonial:
        "Plantations changed masters with each war between France and Britain. The Creole language, Kwéyòl, is what the people kept.",
      current:
        "A parliamentary democracy in which Kwéyòl is spoken beside English and has a day of its own each October.",
      timeline: [
        ["1605", "Kalinago fighters drive off English settlers."],
        ["1660", "France makes peace with the Kalinago and holds the island."],
        ["1795", "An army of freed people defeats British troops at Rabot."],
        ["1814", "The island becomes British for the last time."],
        ["1834", "Slavery is abolished; full freedom follows in 1838."],
        ["1979", "St. Lucia becomes independent."],
      ],
    },
  },
  {
    country: "St. Vincent & the Grenadines",
    lat: 13.2,
    lng: -61.2,
    region: "Caribbean",
    power: "gb",
    colonized: "1763",
    abolition: "1834",
    slavery: "c. 1719–1834",
    independence: "Oct 27, 1979",
    story:
      "Months after its volcano had driven thousands from their homes, St. Vincent and the Grenadines became independent on October 27, 1979.",
    capital: "Kingstown",
    figures: "Joseph Chatoyer, Milton Cato, Ebenezer Joshua, George McIntosh",
    deep: "The Garifuna, children of Kalinago and Africans, kept Europe out of St. Vincent longer than almost any other island. Britain fought two wars for their land. Chief Joseph Chatoyer fell in 1795, and by 1797 about 5,000 people had been driven into exile. George McIntosh and the workers of 1935 began the road to self-government.",
    fact: "Joseph Chatoyer, the Garifuna chief killed fighting Britain on March 14, 1795, is the country’s first national hero; the day is a public holiday.",
    guide: {
      iso: "vc",
      contribution:
        "This is the homeland of the Garifuna, whose language, dance and music live on from Belize to New York.",
      ancestral:
        "The Kalinago called the island Hairouna. Africans who escaped or survived shipwreck joined them, and from both came the Garifuna.",
      colonial:
        "Once the Garifuna had been driven out, sugar estates spread over their land. Later came arrowroot, the crop of small farmers.",
      current:
        "A parliamentary democracy of 32 islands and cays. La Soufrière erupted again in 2021 and drove some 20,000 people from the north.",
      timeline: [
        ["1719", "French planters settle on the western coast."],
        ["1763", "France cedes the island to Britain; the Garifuna refuse to give up their land."],
        ["1795", "Joseph Chatoyer is killed in the Second Carib War."],
        ["1797", "Britain exiles some 5,000 Garifuna; many die before and during the voyage."],
        ["1834", "Slavery is abolished; full freedom follows in 1838."],
        ["1979", "St. Vincent and the Grenadines becomes independent."],
      ],
    },
  },
  {
    country: "Antigua & Barbuda",
    lat: 17.1,
    lng: -61.8,
    region: "Caribbean",
    power: "gb",
    colonized: "1632",
    abolition: "1834",
    slavery: "c. 1650–1834",
    independence: "Nov 1, 1981",
    story:
      "The labor leader V. C. Bird brought the sugar workers the vote, and then led Antigua and Barbuda to independence on November 1, 1981.",
    capital: "St. John’s",
    figures: "V. C. Bird, Prince Klaas, George Walter",
    deep: "Antigua was a sugar island with scarcely a tree left standing. In 1736 Prince Klaas, born on the Gold Coast, was broken on the wheel for planning to free it. In 1834 the planters skipped apprenticeship, so that Antiguans were free at once, but free to work for a pittance. The union of 1939 changed that.",
    fact: "On August 1, 1834 the enslaved of Antigua went free at once and in full, four years before those of most other British colonies.",
    guide: {
      iso: "ag",
      contribution:
        "Vivian Richards and Andy Roberts came from here to lead a West Indies cricket team that nobody beat in a test series for fifteen years.",
      ancestral:
        "People fished these shores more than 4,000 years ago. The Kalinago called Antigua Wadadli and Barbuda Wa’omoni.",
      colonial:
        "Sugar filled Antigua from the 1670s. Barbuda was leased to the Codrington family, and its people came to hold their land in common.",
      current:
        "A parliamentary democracy. Barbuda’s people, driven out for a time by Hurricane Irma in 2017, are defending their common land in court.",
      timeline: [
        ["1632", "English settlers arrive from St. Kitts."],
        ["1674", "Christopher Codrington takes over Betty’s Hope and makes it a model of the large sugar estate."],
        ["1736", "Prince Klaas and 87 others are put to death for planning a rising."],
        ["1834", "Slavery ends without a term of apprenticeship."],
        ["1939", "The Antigua Trades and Labour Union is founded."],
        ["1981", "Antigua and Barbuda becomes independent."],
      ],
    },
  },
  {
    country: "St. Kitts & Nevis",
    lat: 17.3,
    lng: -62.7,
    region: "Caribbean",
    power: "gb",
    colonized: "1623",
    abolition: "1834",
    slavery: "c. 1626–1834",
    independence: "Sept 19, 1983",
    story:
      "Britain’s first colony in the Caribbean was among its last to go free: St. Kitts and Nevis became independent on September 19, 1983.",
    capital: "Basseterre",
    figures: "Robert L. Bradshaw, Kennedy Simmonds, Joseph Matthew Sebastian",
    deep: "English and French settlers shared St. Kitts and in 1626 joined to massacre the Kalinago at the place still called Bloody Point. From here both nations colonized the other islands. A strike of sugar workers in 1935, met with gunfire at Buckley’s estate, set off the labor movement that Robert Bradshaw led toward self-rule.",
    fact: "St. Kitts and Nevis is the smallest sovereign state in the Americas, in land as well as in people.",
    guide: {
      iso: "kn",
      contribution:
        "The cane cutters of 1935 were among the first to strike in the wave of protest that changed the whole British Caribbean.",
      ancestral:
        "The Kalinago called St. Kitts Liamuiga, “fertile land”, and Nevis Oualie, “land of beautiful waters”.",
      colonial:
        "Enslaved Africans built the fortress on Brimstone Hill and worked the cane that covered the island around it.",
      current: "A federation of two islands. The last sugar was milled in 2005, after more than 350 years.",
      timeline: [
        ["1623", "Thomas Warner founds the first lasting English colony in the Caribbean."],
        ["1626", "Settlers massacre the Kalinago at Bloody Point."],
        ["1834", "Slavery is abolished; full freedom follows in 1838."],
        ["1935", "Sugar workers strike, and police shoot three of them dead."],
        ["1967", "The islands gain self-government; Anguilla breaks away."],
        ["1983", "St. Kitts and Nevis becomes independent."],
      ],
    },
  },
  {
    country: "Haiti",
    lat: 18.5,
    lng: -72.3,
    region: "Caribbean",
    power: "fr",
    colonized: "1503",
    abolition: "1793",
    slavery: "c. 1503–1793",
    independence: "Jan 1, 1804",
    story:
      "People who had been enslaved defeated Napoleon’s army and on January 1, 1804 declared Haiti free: the first nation to abolish slavery for good.",
    capital: "Port-au-Prince",
    figures: "Toussaint Louverture, Jean-Jacques Dessalines, Henri Christophe, Cécile Fatiman",
    deep: "French Saint-Domingue was the richest colony in the world, and half of the Africans brought there died within a few years. The rising of August 1791 forced France to end slavery by 1794. When Napoleon tried to restore it, Dessalines destroyed his army. In 1825 France made Haiti pay for its own freedom, a debt that weighed for over a century.",
    fact: "In 1825 French warships made Haiti promise 150 million francs for the loss of the colony; the last of the loans taken to pay it were settled in 1947.",
    guide: {
      iso: "ht",
      colonized: "1659",
      contribution:
        "Haiti gave the world the first state founded by people who had freed themselves from slavery, and sheltered and armed Simón Bolívar.",
      ancestral:
        "The Taíno named it Ayiti, land of mountains. The cacica Anacaona ruled in Xaragua until the Spanish hanged her in 1503.",
      colonial:
        "Some 8,000 plantations grew sugar, coffee and indigo for France. By 1789 around half a million people were enslaved.",
      current:
        "A republic without an elected president since the murder of the last one in 2021. Amid the violence of armed gangs its people keep schools, markets and the arts going.",
      timeline: [
        ["1697", "Spain accepts French rule over the west of Hispaniola."],
        ["1791", "The enslaved of the northern plain rise in August."],
        ["1793", "Freedom is proclaimed; France confirms it for all colonies in 1794."],
        ["1804", "Haiti declares its independence at Gonaïves."],
        ["1825", "France demands an indemnity in return for recognition."],
        ["1915–1934", "The United States occupies the country."],
      ],
      alsoRead: ["Toussaint Louverture", "Jean-Jacques Dessalines"],
    },
  },
  {
    country: "Dominican Republic",
    lat: 18.5,
    lng: -69.9,
    region: "Caribbean",
    power: "es",
    colonized: "1496",
    abolition: "1822",
    slavery: "c. 1503–1822",
    independence: "Feb 27, 1844",
    story:
      "The Dominican Republic celebrates February 27, 1844, when it separated from Haiti. Spanish rule had first been thrown off in 1821.",
    capital: "Santo Domingo",
    figures: "Juan Pablo Duarte, Francisco del Rosario Sánchez, Matías Ramón Mella, Gregorio Luperón",
    deep: "Santo Domingo was the first lasting European city in the Americas, and the first to sell Africans. Union with Haiti ended slavery in 1822. Duarte’s secret society, La Trinitaria, prepared the separation of 1844. Spain was invited back in 1861 and driven out in 1865 by a people’s war in which Gregorio Luperón rose to lead.",
    fact: "At Christmas 1521 Wolof captives rose on a sugar estate near Santo Domingo, the first revolt of enslaved Africans recorded in the Americas.",
    guide: {
      iso: "do",
      contribution:
        "Merengue and bachata, music of the countryside and the poor quarters, are both on UNESCO’s list of living heritage.",
      ancestral:
        "Five Taíno chiefdoms shared the island. The cacique Enriquillo fought on until Spain made peace with him in 1533.",
      colonial:
        "The first sugar mills of the Americas stood here. When the gold was gone, Spain lost interest, and ranching and smuggling remained.",
      current:
        "A republic with one of the Caribbean’s largest economies. The rights of Dominicans of Haitian descent are a matter of bitter dispute.",
      timeline: [
        ["1496", "Bartholomew Columbus founds Santo Domingo."],
        ["1521", "Enslaved Wolof rise on a sugar estate."],
        ["1822", "Union with Haiti ends slavery."],
        ["1844", "The Dominican Republic is proclaimed."],
        ["1861–1865", "Spain returns and is driven out again."],
        ["1960", "The Mirabal sisters are murdered for opposing the dictator Trujillo."],
      ],
    },
  },
  {
    country: "Puerto Rico",
    lat: 18.4,
    lng: -66.1,
    region: "Caribbean",
    power: "es",
    colonized: "1508",
    abolition: "1873",
    slavery: "c. 1513–1873",
    independence: "—",
    story:
      "Spanish rule ended on December 10, 1898, but independence did not follow: Spain ceded the island to the United States, whose territory it remains.",
    capital: "San Juan",
    figures: "Ramón Emeterio Betances, Lola Rodríguez de Tió, Luis Muñoz Rivera, Pedro Albizu Campos",
    deep: "Rebels proclaimed a republic at Lares in 1868 and were crushed within days. Spain granted home rule in 1897, and American troops landed the next summer. Puerto Ricans have been United States citizens since 1917 and have had a constitution since 1952, but living on the island they cannot vote for president.",
    fact: "When slavery ended here in 1873, some 30,000 people were made to work three more years for wages, often for those who had owned them.",
    guide: {
      iso: "us",
      contribution:
        "Bomba, the drum dance of enslaved sugar workers, lives on, and salsa was made by Puerto Ricans and Cubans in New York.",
      ancestral: "The Taíno called the island Borikén. Their ball courts and carved stones still stand at Caguana.",
      colonial:
        "Spain held it as a fortress guarding the way to Mexico. Sugar and coffee estates grew in its last century.",
      current:
        "A self-governing territory of the United States. Its people are divided among statehood, independence and free association.",
      timeline: [
        ["1508", "Juan Ponce de León begins the Spanish settlement."],
        ["1511", "The Taíno rise and are defeated."],
        ["1868", "Rebels proclaim a republic at Lares."],
        ["1873", "Slavery is abolished."],
        ["1898", "Spain cedes Puerto Rico to the United States."],
        ["1952", "The island adopts its own constitution as a commonwealth."],
      ],
    },
  },
];
