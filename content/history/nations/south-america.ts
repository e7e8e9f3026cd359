import type { NationRecord } from "./nation.ts";

export const SOUTH_AMERICA: readonly NationRecord[] = [
  {
    country: "Colombia",
    lat: 4.6,
    lng: -74.1,
    region: "South America",
    power: "es",
    colonized: "1525",
    abolition: "1851",
    slavery: "c. 1525–1851",
    independence: "July 20, 1810",
    story:
      "A quarrel over a borrowed flower vase in Bogotá on July 20, 1810 became the first cry of independence. Victory at Boyacá sealed it in 1819.",
    capital: "Bogotá",
    figures: "Simón Bolívar, Francisco de Paula Santander, Antonio Nariño, Policarpa Salavarrieta",
    deep: "Cartagena was the port where most captive Africans entered Spanish South America, and from it Benkos Biohó led people into the marshes to live free. Spain reconquered the rebel provinces in 1816 and shot hundreds, among them the seamstress and spy Policarpa Salavarrieta. Bolívar crossed the freezing Andes to defeat it in August 1819.",
    fact: "San Basilio de Palenque, founded by people who had escaped slavery, still speaks its own creole language, made of Spanish and Bantu tongues.",
    guide: {
      iso: "co",
      contribution:
        "Cumbia, born of African drums, Indigenous flutes and Spanish verse, is danced from Argentina to Mexico.",
      ancestral:
        "The Muisca of the high plain and the Quimbaya of the Cauca were master goldsmiths. The Tairona built stone towns above the Caribbean.",
      colonial:
        "Gold washed from the rivers by enslaved Africans paid for New Granada. The Inquisition sat in Cartagena beside the slave market.",
      current:
        "A republic whose constitution of 1991 recognizes Black and Indigenous lands. In 2022 Francia Márquez became its first Black vice president.",
      timeline: [
        ["c. 800", "The Tairona begin their terraced town in the Sierra Nevada."],
        ["1525", "Santa Marta, the first lasting Spanish town, is founded."],
        ["1621", "Benkos Biohó, leader of the free palenque, is hanged in Cartagena."],
        ["1810", "Bogotá forms its own government."],
        ["1819", "Bolívar wins the battle of Boyacá."],
        ["1851", "Congress abolishes slavery from the first day of 1852."],
      ],
    },
  },
  {
    country: "Venezuela",
    lat: 10.5,
    lng: -66.9,
    region: "South America",
    power: "es",
    colonized: "1522",
    abolition: "1854",
    slavery: "c. 1525–1854",
    independence: "July 5, 1811",
    story:
      "Venezuela was the first Spanish colony in the south to declare full independence, on July 5, 1811. It took until the battle of Carabobo in 1821 to win it.",
    capital: "Caracas",
    figures: "Simón Bolívar, Francisco de Miranda, José Antonio Páez, Luisa Cáceres de Arismendi",
    deep: "Cacao grown by enslaved Africans made the landowners of Caracas rich. In 1795 José Leonardo Chirino, a free man of African and Indigenous parentage, rose for liberty and was hanged. The first two republics fell, the second to horsemen of the plains. Bolívar won when he promised those same plainsmen, and the enslaved, a share in freedom.",
    fact: "Pedro Camejo, once enslaved and later a cavalry lieutenant called the First Black, died at Carabobo in 1821; he is honored in the National Pantheon.",
    guide: {
      iso: "ve",
      contribution:
        "Simón Bolívar’s campaigns helped to free six of today’s nations, and his letter from Jamaica is still read wherever Latin America debates its unity.",
      ancestral:
        "Carib, Arawak and Timoto-Cuica peoples lived from the coast to the Andes, where they farmed on irrigated terraces.",
      colonial:
        "Spaniards first came for pearls and captives, then planted cacao. In 1552 the enslaved miner Miguel of Buría founded a short-lived kingdom of the free.",
      current:
        "A republic with some of the world’s largest oil reserves. Since 2015 more than seven million people have left it.",
      timeline: [
        ["1522", "Spain founds a settlement at Cumaná."],
        ["1552", "Miguel leads the rising at the mines of Buría."],
        ["1795", "José Leonardo Chirino leads a rising in the hills of Coro."],
        ["1811", "Venezuela declares its independence."],
        ["1821", "Bolívar wins the battle of Carabobo."],
        ["1854", "Slavery is abolished."],
      ],
      alsoRead: ["Simón Bolívar"],
    },
  },
  {
    country: "Ecuador",
    lat: -0.2,
    lng: -78.5,
    region: "South America",
    power: "es",
    colonized: "1534",
    abolition: "1851",
    slavery: "c. 1534–1851",
    independence: "Aug 10, 1809",
    story:
      "Quito set up its own government on August 10, 1809, the first cry of independence here. Spain was beaten on the slopes of Pichincha in 1822.",
    capital: "Quito",
    figures: "Antonio José de Sucre, Manuela Sáenz, Eugenio Espejo, José Joaquín de Olmedo",
    deep: "The physician Eugenio Espejo, son of an Indigenous father, prepared minds for independence and died after prison in 1795. The men of 1809 were massacred in their cells the next year. Guayaquil freed itself in 1820, and Sucre, with soldiers from all over the continent, took Quito. Ecuador left Gran Colombia in 1830.",
    fact: "In 1599 three Afro-Indigenous lords of Esmeraldas, who governed land Spain never conquered, had their portrait painted in Quito; it hangs in Madrid today.",
    guide: {
      iso: "ec",
      contribution:
        "The fine straw hat the world calls Panama is woven here, by families on the coast and around Cuenca.",
      ancestral:
        "The people of Valdivia made some of the oldest pottery of the Americas. Cañari, Quitu and Caranqui were conquered by the Inca only decades before Spain came.",
      colonial:
        "Indigenous families wove cloth in workshops that were prisons. Jesuit estates in the Chota valley were worked by enslaved Africans.",
      current:
        "A republic whose constitution of 2008 calls the state plurinational and was the first in the world to give rights to nature.",
      timeline: [
        ["c. 3500 BCE", "Potters are at work at Valdivia on the coast."],
        ["1534", "Spaniards found their Quito on the ruins of the Inca city."],
        ["1553", "Africans escape from a wrecked ship and make Esmeraldas their own."],
        ["1809", "Quito forms its own government."],
        ["1822", "Sucre wins the battle of Pichincha."],
        ["1851", "Slavery is abolished."],
      ],
    },
  },
  {
    country: "Peru",
    lat: -12.0,
    lng: -77.0,
    region: "South America",
    power: "es",
    colonized: "1532",
    abolition: "1854",
    slavery: "c. 1532–1854",
    independence: "July 28, 1821",
    story:
      "José de San Martín proclaimed Peru free in Lima on July 28, 1821. The viceroy’s army surrendered at Ayacucho in December 1824.",
    capital: "Lima",
    figures: "José de San Martín, Simón Bolívar, Túpac Amaru II, Micaela Bastidas",
    deep: "Pizarro seized the Inca Atahualpa in 1532, took a room of gold as ransom and killed him. In 1780 Túpac Amaru II and his wife Micaela Bastidas, who was of African and Indigenous descent, led the largest rising of the colonial age; they were put to death in the square of Cuzco. Independence came from outside, but Peruvians had long paid for it.",
    fact: "On November 16, 1780 Túpac Amaru II declared free the enslaved people who joined him, some seventy years before Peru itself did so.",
    guide: {
      iso: "pe",
      contribution:
        "The potato, bred in thousands of kinds by Andean farmers, feeds more people than almost any other crop.",
      ancestral:
        "Caral had pyramids when Egypt did. Moche, Wari and Chimú came before the Inca, whose roads joined an empire of millions.",
      colonial:
        "Lima ruled Spanish South America. Villages sent men to the mines under the mita, labor forced on each in turn, and a third or more of Lima’s people were of African descent.",
      current:
        "A republic where Quechua and Aymara are official wherever they prevail. In 2009 the state formally apologized to Afro-Peruvians.",
      timeline: [
        ["c. 2600 BCE", "The city of Caral is built."],
        ["1532", "Pizarro captures Atahualpa at Cajamarca."],
        ["1780–1781", "Túpac Amaru II and Micaela Bastidas lead the great rebellion."],
        ["1821", "San Martín proclaims independence."],
        ["1824", "Sucre wins the battle of Ayacucho."],
        ["1854", "Ramón Castilla decrees the end of slavery."],
      ],
    },
  },
  {
    country: "Bolivia",
    lat: -16.5,
    lng: -68.2,
    region: "South America",
    power: "es",
    colonized: "1538",
    abolition: "1831",
    slavery: "c. 1540–1831",
    independence: "Aug 6, 1825",
    story:
      "The first cry came from Chuquisaca in 1809, and the last fighting ended here. On August 6, 1825 Upper Peru became a republic named for Bolívar.",
    capital: "Sucre (constitutional), La Paz (seat of government)",
    figures: "Antonio José de Sucre, Juana Azurduy, Túpac Katari, Bartolina Sisa",
    deep: "The silver mountain of Potosí fed Spain’s empire and killed its miners, who were drafted from Andean villages; Africans worked in the mint. In 1781 Túpac Katari and Bartolina Sisa besieged La Paz for months. Juana Azurduy led guerrillas on horseback. The constitution of 1831 forbade slavery, though it lingered on the estates for decades.",
    fact: "Bolivia’s Afro-Bolivians crown a king of their own in the Yungas; the department of La Paz recognized Julio Pinedo, a farmer, in 2007.",
    guide: {
      iso: "bo",
      contribution: "Silver from Potosí became coin in Europe, India and China, and tied the world into one market.",
      ancestral:
        "Tiwanaku, by Lake Titicaca, was a city of finely cut stone and raised fields. Aymara kingdoms followed it, and then the Inca.",
      colonial:
        "One man in seven was called in turn to the mines. Around 1600 Potosí was among the largest cities on earth.",
      current: "A plurinational state since 2009, with 36 Indigenous languages official beside Spanish.",
      timeline: [
        ["c. 500–1000", "Tiwanaku is at its height."],
        ["1545", "Spaniards begin to mine the silver of Potosí."],
        ["1781", "Túpac Katari and Bartolina Sisa besiege La Paz."],
        ["1809", "Chuquisaca and La Paz rise against Spain."],
        ["1825", "Bolivia declares its independence."],
        ["1952", "A revolution brings the vote to all and land to those who work it."],
      ],
    },
  },
  {
    country: "Chile",
    lat: -33.5,
    lng: -70.7,
    region: "South America",
    power: "es",
    colonized: "1541",
    abolition: "1823",
    slavery: "c. 1536–1823",
    independence: "Feb 12, 1818",
    story:
      "Chile proclaimed its independence on February 12, 1818, a year to the day after an army that had crossed the Andes won at Chacabuco.",
    capital: "Santiago",
    figures: "Bernardo O’Higgins, José de San Martín, José Miguel Carrera, Javiera Carrera",
    deep: "The Mapuche fought Spain for the whole of its time in Chile and held the land south of the Biobío River by treaty. The self-government that Chileans set up in 1810 fell in 1814. San Martín and O’Higgins came back over the mountains with some 4,000 soldiers, about half of whose infantry were Black men freed to fight. The republic later seized the Mapuche land itself.",
    fact: "In 1823 Chile became the first of Spain’s former colonies in South America to abolish slavery outright, at the urging of José Miguel Infante.",
    guide: {
      iso: "cl",
      contribution:
        "Gabriela Mistral, a village schoolteacher, was in 1945 the first Latin American to receive the Nobel Prize in Literature.",
      ancestral:
        "The Chinchorro preserved their dead some 7,000 years ago, long before Egypt did. The Mapuche stopped the Inca at the rivers of the center.",
      colonial:
        "It was a poor frontier of estates and forts, where war with the Mapuche also meant raiding for captives.",
      current:
        "A republic. Its Mapuche, the largest of its Indigenous peoples, are still claiming land taken in the nineteenth century.",
      timeline: [
        ["c. 5000 BCE", "The Chinchorro prepare the oldest known artificial mummies."],
        ["1541", "Pedro de Valdivia founds Santiago."],
        ["1641", "Spain and the Mapuche make peace at Quillín."],
        ["1818", "Chile proclaims its independence."],
        ["1823", "Slavery is abolished."],
        ["1973", "A military coup ends the government of Salvador Allende and begins seventeen years of dictatorship."],
      ],
    },
  },
  {
    country: "Argentina",
    lat: -34.6,
    lng: -58.4,
    region: "South America",
    power: "es",
    colonized: "1536",
    abolition: "1853",
    slavery: "c. 1580–1853",
    independence: "July 9, 1816",
    story:
      "Buenos Aires removed its viceroy in May 1810. A congress at Tucumán declared full independence on July 9, 1816.",
    capital: "Buenos Aires",
    figures: "José de San Martín, Manuel Belgrano, Mariano Moreno, María Remedios del Valle",
    deep: "Around 1810 about a third of the people of Buenos Aires were of African descent. Black regiments fought in every campaign from Tucumán to Peru, often in exchange for a promise of freedom. The constitution of 1853 abolished slavery; Buenos Aires, which had stood apart, followed on accepting it in 1860.",
    fact: "María Remedios del Valle, a Black woman who fought in Belgrano’s army and lost her family in the war, is honored today as Mother of the Fatherland.",
  },
  {
    country: "Paraguay",
    lat: -25.3,
    lng: -57.6,
    region: "South America",
    power: "es",
    colonized: "1537",
    abolition: "1842",
    slavery: "c. 1550–1842",
    independence: "May 14, 1811",
    story:
      "On the night of May 14, 1811 officers in Asunción took the barracks and told the Spanish governor to share his power. Hardly a shot was fired.",
    capital: "Asunción",
    figures: "Fulgencio Yegros, Pedro Juan Caballero, José Gaspar Rodríguez de Francia, Juana María de Lara",
    deep: "The Guaraní met the Spaniards as allies and were soon made to serve them. Francia, who ruled alone from 1814 to 1840, sealed the country off from its neighbors. A law of 1842 freed children born from then on; the last of the enslaved were freed in 1869, amid a war that killed more than half of all Paraguayans by some estimates.",
    fact: "Black lancers who followed the defeated José Artigas into exile in 1820 settled near Asunción; their descendants still drum and dance at Kamba Kua.",
    guide: {
      iso: "py",
      contribution:
        "Paraguay shows that an Indigenous language can belong to a whole nation: most of its people, of every descent, speak Guaraní.",
      ancestral:
        "Guaraní farmers grew maize and cassava and drank yerba mate. Hunting peoples such as the Ayoreo and Nivaclé lived in the Chaco.",
      colonial:
        "Jesuit missions gathered tens of thousands of Guaraní, sheltering them from slave raiders while ruling every hour of their day.",
      current:
        "A republic with two official languages, Guaraní and Spanish. Some Ayoreo in the Chaco still live without outside contact.",
      timeline: [
        ["1537", "Spaniards build the fort of Asunción."],
        ["1609", "The first Jesuit mission for the Guaraní is founded."],
        ["1811", "Paraguay breaks with Spain."],
        ["1842", "A law begins the gradual end of slavery."],
        ["1864–1870", "War against Brazil, Argentina and Uruguay destroys the country."],
        ["1992", "A new constitution makes Guaraní an official language."],
      ],
    },
  },
  {
    country: "Uruguay",
    lat: -34.9,
    lng: -56.2,
    region: "South America",
    power: "es",
    colonized: "1680",
    abolition: "1842",
    slavery: "c. 1680–1842",
    independence: "Aug 25, 1825",
    story:
      "Thirty-three patriots crossed the river to expel Brazil, and on August 25, 1825 Uruguay declared itself free. A treaty of 1828 confirmed it.",
    capital: "Montevideo",
    figures: "José Gervasio Artigas, Juan Antonio Lavalleja, Fructuoso Rivera, Joaquín Lenzina",
    deep: "Portugal founded Colonia in 1680 and Spain founded Montevideo against it. José Artigas fought both, and the lords of Buenos Aires, with an army of gauchos, Guaraní and Black soldiers, and gave land to the poorest. In 1831 the young state betrayed and massacred the Charrúa at Salsipuedes.",
    fact: "Candombe, the drumming of Montevideo’s Black neighborhoods, was born in the meeting rooms of African nations and is now on UNESCO’s list of living heritage.",
    guide: {
      iso: "uy",
      contribution:
        "Candombe’s three drums, the chico, repique and piano, carried the rhythms of Africa through slavery into a nation’s carnival.",
      ancestral: "The Charrúa, Guenoa and Chaná hunted and fished on the grasslands and along the great river.",
      colonial: "Montevideo was the port through which the captives destined for the Río de la Plata had to pass.",
      current:
        "A republic known for its schools, its secular state and its steady democracy. About one Uruguayan in ten has African ancestry.",
      timeline: [
        ["1680", "Portugal founds Colonia del Sacramento."],
        ["1724–1730", "Spain builds and settles Montevideo."],
        ["1811", "José Artigas wins the battle of Las Piedras."],
        ["1825", "Uruguay declares its independence."],
        ["1831", "The army massacres the Charrúa at Salsipuedes."],
        ["1842", "Slavery is abolished, and the freed men are drafted into war."],
      ],
    },
  },
  {
    country: "Brazil",
    lat: -15.8,
    lng: -47.9,
    region: "South America",
    power: "pt",
    colonized: "1532",
    abolition: "1888",
    slavery: "c. 1530–1888",
    independence: "Sept 7, 1822",
    story:
      "The Portuguese king’s own son, Pedro, declared Brazil independent on September 7, 1822. In Bahia the people fought on until July 2, 1823.",
    capital: "Brasília",
    figures: "Pedro I, Maria Leopoldina, José Bonifácio de Andrada, Maria Quitéria",
    deep: "Almost five million captive Africans were landed in Brazil, more than in any other country. They grew its sugar and coffee, dug its gold and built free towns in the forest, the greatest of them Palmares. Independence kept both the crown and slavery. Black abolitionists and mass escapes forced the end in 1888.",
    fact: "Brazil was the last country in the Americas to abolish slavery; the Golden Law of May 13, 1888 needed only two short articles to do it.",
    guide: {
      iso: "br",
      colonized: "1500",
      contribution:
        "Samba and capoeira, both once persecuted by the police, were made by Black Brazilians and are now loved everywhere.",
      ancestral:
        "Several million people lived here in 1500. Tupi-speaking towns lined the coast, and the peoples of the Amazon made dark, rich soil that still bears crops.",
      colonial:
        "Sugar, then gold, then coffee: each was worked by enslaved Indigenous people and Africans for Portugal’s profit.",
      current:
        "A federal republic in which most people call themselves Black or brown. November 20, the day Zumbi of Palmares fell, is a national holiday.",
      timeline: [
        ["1500", "Pedro Álvares Cabral lands in Bahia."],
        ["1695", "Zumbi, last leader of Palmares, is killed."],
        ["1798", "Black and brown artisans in Bahia plan a republic without slavery."],
        ["1822", "Brazil declares its independence."],
        ["1835", "African Muslims rise in Salvador."],
        ["1888", "Slavery is abolished."],
      ],
    },
  },
  {
    country: "Guyana",
    lat: 6.8,
    lng: -58.2,
    region: "South America",
    power: "gb",
    colonized: "1616",
    abolition: "1834",
    slavery: "c. 1640–1834",
    independence: "May 26, 1966",
    story:
      "Britain suspended Guyana’s constitution in 1953, months after its first free election. Independence followed thirteen years later, on May 26, 1966.",
    capital: "Georgetown",
    figures: "Cheddi Jagan, Forbes Burnham, Cuffy, Hubert Nathaniel Critchlow",
    deep: "Dutch planters built the colony behind sea walls of clay, dug by enslaved Africans. Cuffy governed most of Berbice for months in 1763, and in 1823 thousands rose in Demerara. After slavery some 240,000 people came from India under indenture. Jagan and Burnham won power together in 1953; Cold War pressure drove them, and their followers, apart.",
    fact: "After emancipation, freed people pooled their savings, carried the coins in wheelbarrows by some accounts, and bought whole plantations to live on as villages.",
    guide: {
      iso: "gy",
      colonized: "1796",
      contribution:
        "The village movement of 1839 and after, when the freed bought land together, is one of the great works of cooperation in the Americas.",
      ancestral:
        "Lokono, Kalina, Warrau, Macushi, Wapishana and others lived along the rivers and on the savanna, as they do today.",
      colonial:
        "The Dutch founded Essequibo, Demerara and Berbice. Britain took them in 1796 and joined them in 1831 as British Guiana.",
      current:
        "A cooperative republic with new wealth from oil. Venezuela’s claim to the Essequibo was put to the International Court of Justice in 2018.",
      timeline: [
        ["1616", "The Dutch build a fort on the Essequibo River."],
        ["1763", "Cuffy leads the Berbice rebellion."],
        ["1796", "Britain takes the three Dutch colonies."],
        ["1823", "Enslaved people in Demerara rise to claim their freedom."],
        ["1838", "Apprenticeship ends; the first workers arrive from India."],
        ["1966", "Guyana becomes independent."],
      ],
    },
  },
  {
    country: "Suriname",
    lat: 5.9,
    lng: -55.2,
    region: "South America",
    power: "nl",
    colonized: "1651",
    abolition: "1863",
    slavery: "c. 1651–1863",
    independence: "Nov 25, 1975",
    story:
      "After two years of talks, and with a third of its people leaving for the Netherlands, Suriname became independent on November 25, 1975.",
    capital: "Paramaribo",
    figures: "Henck Arron, Jagernath Lachmon, Johan Ferrier, Anton de Kom",
    deep: "The Dutch took the colony from England in 1667. Its cruelty was notorious, and thousands escaped to the rainforest, where the Ndyuka, Saramaka and other Maroon nations forced the Dutch to make peace. After 1863 workers were brought from India and Java. Anton de Kom told this history in 1934; he died in a Nazi camp.",
    fact: "The Ndyuka won a treaty from the Dutch on October 10, 1760, a century before slavery ended; the day is now a national holiday.",
    guide: {
      iso: "sr",
      colonized: "1667",
      contribution:
        "The Maroon nations kept African ways of carving, dress, worship and government alive for more than three hundred years.",
      ancestral: "The Lokono and Kalina lived near the coast, the Trio and Wayana in the southern forest.",
      colonial:
        "Sugar, coffee and cotton estates lined the rivers. The enslaved were freed in 1863 but had to work ten more years under contract.",
      current:
        "A republic where Hindustani, Creole, Javanese, Maroon and Indigenous Surinamers share the language Sranan Tongo.",
      timeline: [
        ["1651", "English planters from Barbados settle with enslaved Africans."],
        ["1667", "The colony passes to the Dutch, who leave New York to England."],
        ["1760", "The Ndyuka make peace with the Dutch as a free people."],
        ["1863", "Slavery is abolished, with ten years of supervised labor to follow."],
        ["1873", "The first workers arrive from India."],
        ["1975", "Suriname becomes independent."],
      ],
    },
  },
];
