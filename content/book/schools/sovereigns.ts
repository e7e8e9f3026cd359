import type { SchoolText } from "../contents.ts";
import { network } from "../figures.ts";
import { article, readIn, worldHeritage } from "../references.ts";

const read = readIn("2027-01");

export const SOVEREIGNS: SchoolText<"vol3"> = {
  "wagadu-sahel": {
    body: [
      "At the king’s door lay dogs with collars of gold and silver. So it was told in Córdoba in 1068, and the geographer al-Bakri, who never left Spain, wrote it down. The capital of the land that Arabs called Ghana had two towns, he says: one for the king, among guarded groves with idols and royal tombs, and one for Muslim merchants, with <strong>twelve mosques</strong>. The road between them was lined with houses.",
      "In 1914 a French official was led to mounds of flat stones in the south of today’s Mauritania. <strong>Koumbi Saleh</strong> covers forty-four hectares. Under the rubble ran a main street wide enough for a market, and on it stood a large mosque, some 46 by 23 meters, that had been lengthened as the town grew. Trees in the Sahel are short. The builders set their pillars two and a half meters apart, because no beam reached farther.",
      "It fits al-Bakri’s merchant town well. The king’s town has never been found, and no inscription names the place. Soninke people call the kingdom <strong>Wagadu</strong>, and their griots know why it ended. A great snake, Bida, gave the land rain and gold, and each year was given a girl. One year the girl had a lover, and he killed the snake. Its head flew off to the south, where the gold is today, and the rain stopped.",
    ],
    facts: [
      ["The town", "Forty-four hectares, most alive from the 11th to the 14th century"],
      ["Built of", "Slabs of local schist, with mud"],
      ["Found", "1914, by Albert Bonnel de Mézières"],
      ["Main source", "Al-Bakri’s Book of Roads and Kingdoms, 1068"],
    ],
    fails: [
      "The country named Ghana today lies far to the southeast. It took the old name, with pride, at independence in 1957.",
      "Many books say that Almoravid armies conquered Wagadu in 1076. No writer of that time reports it, and the town of Koumbi Saleh shows no sign of a sack.",
    ],
    refs: [article("Koumbi Saleh"), article("Ghana Empire"), article("Al-Bakri")],
    plate: {
      kind: "proc",
      model: "sahelMosque:stone",
      name: "A mosque of the Sahel",
      text: "earth, palm beams and ostrich eggs are a younger style; of Koumbi Saleh’s stone mosque only the lower walls are left.",
    },
    demo: {
      id: "tradesim",
      caption: "Take goods across the Sahara from Sijilmasa to the merchants’ town.",
      cfg: {
        title: "The desert crossing",
        from: "Sijilmasa",
        to: "Koumbi Saleh",
        by: ["camel"],
        startGold: 110,
        goods: [
          { name: "Salt slabs", buy: 40, sell: 85, risk: 0.16 },
          { name: "Copper rods", buy: 60, sell: 100, risk: 0.14 },
          { name: "Glass beads", buy: 25, sell: 45, risk: 0.1 },
        ],
        note: "Prices and dangers are invented. That the king taxed each load of salt is in al-Bakri.",
      },
    },
    quiz: [
      {
        q: "Why do the pillars of Koumbi Saleh’s mosque stand so close together?",
        right: "No tall trees grew there for long beams",
        wrong: [
          "The roof had to carry a second floor for scholars",
          "Each pillar was the gift of another merchant",
          "Close pillars kept out the wind and the sand",
        ],
        why: "Acacias gave only short timber, so the distance between supports was about two and a half meters.",
      },
      {
        q: "Which part of al-Bakri’s capital is still missing?",
        right: "The king’s town",
        wrong: ["The merchants’ mosques", "The main street", "The houses of stone"],
        why: "Koumbi Saleh looks like the quarter of the Muslim traders. The palace and the groves have yet to be found.",
      },
    ],
  },

  "world-of-mali": {
    body: [
      "A clay rider, a hand and a half tall, sits in a museum in Indiana with his reins held high. His label gives the style of <strong>Jenne-jeno</strong>, a town in Mali that was empty by 1400. A laboratory measured when the clay was fired and got 1645, give or take 165 years. Something does not add up, and the museum says so. Most such figures in the world’s collections have never been checked.",
      "They began to leave Mali in large numbers in the 1970s. There was famine, and a figure out of the ground fed a family when it was sold to a dealer. Diggers went through whole mounds for it. Very few were seen where they had lain by anyone who made notes, so we can’t tell whether the <strong>horsemen</strong> were ancestors, guardians or heroes. Good forgeries followed. One in Poland, long dated to 1480, was made around 1975.",
      "Real horsemen had made an empire. By the account of the griots <strong>Sundiata Keita</strong>, a boy who could not walk, stood up, went into exile and came back to defeat the sorcerer king Soumaoro, about 1235. His descendants ruled from the Atlantic to Gao, and cavalry was their reach. Horses were costly, for they died of fly-borne disease in the south and had to be replaced from the north. When Mansa Musa passed through Cairo in 1324 on his way to Mecca, he spent so much gold that its price fell.",
    ],
    facts: [
      ["The rider", "Fired clay, 24.5 centimeters, Eskenazi Museum of Art"],
      ["Laboratory date", "1645, plus or minus 165 years"],
      ["The empire", "About 1235 to the late 1400s at its largest"],
      ["Told by", "Griots, and Arab visitors such as Ibn Battuta"],
    ],
    fails: [
      "Figures “from Djenné” come from a region as large as Belgium. Dealers used the famous name for all of them.",
      "Sundiata’s story has been recited for seven centuries, each time a little anew. It preserves names, places and laws that other sources confirm, and also a war of magic. It was never meant to keep the two apart.",
    ],
    refs: [
      read(
        "Equestrian Figure",
        "Eskenazi Museum of Art, Indiana University",
        "https://artmuseum.indiana.edu/online/highlights/view/entries/248",
      ),
      read(
        "Editorial on the Djenné terracottas",
        "Tribal Art 75",
        "https://mag.tribalartmagazine.com/T75EN/pubData/SEO/Page_4.html",
        2015,
      ),
      read(
        "Jenne: 3rd century BC – 16th century",
        "HistoryWorld",
        "https://historyworld.net/wrldhis/PlainTextHistories.asp?historyid=178",
      ),
    ],
    plate: {
      kind: "glb",
      src: "models/djenneHorseman.glb",
      name: "A horseman of fired clay",
      text: "after the type found in the Inner Niger Delta; harness and jewelry are put together from several figures.",
    },
    demo: {
      id: "network",
      caption: "What moved through the empire of Mali in the fourteenth century.",
      cfg: network(
        "Mali’s roads, as travelers and traders describe them",
        {
          Taghaza: [
            290,
            70,
            "the salt mine in the desert, with houses of salt and no other food than what came by caravan",
          ],
          Timbuktu: [400, 180, "where camels met canoes", "big"],
          Djenné: [290, 260, "market of the floodplain, full of rice and fish"],
          Bure: [110, 330, "goldfields whose miners the kings left in peace, since gold stopped when they did not"],
          Gao: [560, 200, "the eastern gate, later the capital of Songhai"],
          Cairo: [630, 60, "where Mansa Musa’s gold was remembered for years"],
        },
        [
          ["Taghaza", "Timbuktu", "salt"],
          ["Djenné", "Timbuktu", "rice, gold"],
          ["Bure", "Djenné", "gold dust"],
          ["Timbuktu", "Gao", "grain"],
          ["Gao", "Cairo", "pilgrims, gold"],
        ],
      ),
    },
    quiz: [
      {
        q: "What is wrong with the clay rider in Indiana?",
        right: "He is too young for the town he is named after",
        wrong: [
          "His horse is of a breed unknown in Africa then",
          "He was cast in metal and painted to look like clay",
          "His twin turned up in a workshop in Poland",
        ],
        why: "Jenne-jeno was abandoned by 1400. The measured date lies between about 1480 and 1810.",
      },
      {
        q: "What did a dug-up figure lose on its way to the dealer?",
        right: "Any record of where it had lain",
        wrong: ["Its original paint", "Its legal owner’s seal", "The name of its maker"],
        why: "Only the find spot can say what a figure was for and what belongs with it. Looters keep no notes.",
      },
    ],
  },

  songhai: {
    body: [
      "Each year after the rains, people in <strong>Gao</strong> carried wet earth up a pyramid by hand. Sticks poke out of it on all sides, crooked as antlers, and serve as the ladder. The Tomb of Askia is seventeen meters high and built of mud, straw and gnarled wood, so it must be plastered again and again, and five centuries of palms have rounded all its edges.",
      "<strong>Askia Muhammad</strong> had taken the throne of Songhai from the son of a great conqueror in 1493. He needed another right to it than force. Three years later he rode to Mecca with a thousand men on foot and five hundred on horseback, and returned with the title of caliph for the lands of the west. Gao’s people tell that earth and wood for his tomb came back with him. He ruled an empire as long as the distance from Paris to Moscow, was deposed by his sons when he was old and blind, and lies here, or so it is believed.",
      "In 2012 armed groups took the town. They smashed saints’ graves in Timbuktu; this one they left standing, but people didn’t dare to plaster it, and rain got in. Repairs began in March 2024. That August brought the heaviest rain in ten years, and part of the <strong>mosque’s roof</strong> beside the tomb came down. The architect Abdoulaye Cissé was not surprised. The wood, he said, is very, very old.",
    ],
    facts: [
      ["Height", "17 meters, on a base of 17 by 15"],
      ["Built", "1495, by the date handed down in Gao"],
      ["Beside it", "Two mosques, a graveyard and a meeting ground"],
      ["World Heritage", "Since 2004; put on the danger list in 2012"],
    ],
    fails: [
      "The date 1495 sits badly with the story: the pilgrimage that brought the materials began a year later. Building may have gone on for long, or memory has drawn two things together.",
      "Moroccan guns alone did not bring Songhai down. At Tondibi in 1591 muskets counted, and so did a quarrel between brothers that had split the army three years before.",
    ],
    refs: [
      read(
        "Imperilled Mali monument gets new lease of life",
        "AFP, Africa Daily",
        "https://africadaily.net/reports/Imperilled_Mali_monument_gets_new_lease_of_life_999.html",
        2024,
      ),
      read(
        "Gao: rehabilitation of the Tomb of Askia",
        "ALIPH Foundation",
        "https://aliph-foundation.org/en/projects/the-tomb-of-askia",
      ),
      worldHeritage("Tomb of Askia", 1139),
    ],
    plate: {
      kind: "proc",
      model: "sahelMosque:tomb",
      name: "The Tomb of Askia",
      text: "tapering earth with its wooden sticks, drawn with sharper steps than hands have left on the real one.",
    },
    demo: {
      id: "mapplot",
      caption: "Askia Muhammad’s way to Mecca, and the river that held his empire together.",
      cfg: {
        title: "Songhai around 1500; the desert road is approximate",
        routes: [
          [
            [16.27, -0.05],
            [17, 8],
            [26, 13.9],
            [30.05, 31.24],
            [21.42, 39.83],
          ],
          [
            [13.9, -4.55],
            [16.77, -3],
            [16.27, -0.05],
          ],
        ],
        sites: [
          { name: "Gao", at: [16.27, -0.05], note: "the capital, with the tomb" },
          {
            name: "Djenné",
            at: [13.9, -4.55],
            note: "taken by Sunni Ali after a long siege, by legend of seven years",
          },
          { name: "Agadez", at: [17, 8], note: "a desert town that paid tribute to the askias" },
          {
            name: "Cairo",
            at: [30.05, 31.24],
            note: "where the pilgrim king met scholars and a caliph without an army",
          },
          {
            name: "Mecca",
            at: [21.42, 39.83],
            note: "the goal of the journey",
          },
        ],
      },
    },
    quiz: [
      {
        q: "What are the sticks in the walls of the tomb for?",
        right: "Plasterers climb on them",
        wrong: ["They keep birds off the clay", "They held banners on feast days", "They let air into the grave"],
        why: "Earth walls need a new coat after the rains. The scaffold is built in for good.",
      },
      {
        q: "How was the tomb harmed in 2012 and 2013?",
        right: "It went without its yearly plaster",
        wrong: ["Its upper half was blown up", "It burned with the mosque", "It was dug up for treasure"],
        why: "The groups that held Gao did not attack it. But people had other worries than plastering, and rain seeped in.",
      },
    ],
  },

  "cities-of-sahel": {
    body: [
      "Potsherds crunch underfoot for half an hour’s walk around. The mound of <strong>Jenne-jeno</strong>, “old Jenne,” rises from the floodplain of the Niger in Mali, and drew little attention from outside the region until 1977. Cities south of the Sahara, it was thought, had been a gift of Arab traders. Then Susan and Roderick McIntosh cut through five meters of houses, hearths and graves. The lowest ones date from about <strong>250 BCE</strong>, nearly a thousand years before the first caravan from an Arab land.",
      "Its people grew rice and caught catfish. They smelted iron, though the ore had to come from far away, and by about 400 CE they wore copper that had crossed part of the desert. All this came by water. When the river floods, the plain becomes a sea of grass with the towns as islands, and a <strong>dugout</strong> can carry a ton of rice to people who have salt. By 800 there was a wall of mud brick around the town and perhaps ten thousand people in and near it.",
      "Of a ruler the diggers found no trace, neither a palace nor a temple on a height, nor a grave packed with gold. Around the main mound lie dozens of smaller ones, some full of slag, others of net weights, as if smiths, fishers and potters had chosen to live <strong>apart and close by</strong>. A chronicler of the seventeenth century had heard of a golden age when news ran across this plain by voice, called from one village to the next.",
    ],
    facts: [
      ["Lived in", "From about 250 BCE to 1400 CE"],
      ["Excavated", "From 1977, by Susan and Roderick McIntosh"],
      ["Came by boat", "Iron ore, copper, salt, grindstones"],
      ["World Heritage", "Since 1988, with the present town of Djenné"],
    ],
    fails: [
      "A town without a palace need not have been a town without power. Families of smiths or rainmakers may have had much to say; clay and slag don’t record it.",
      "Population figures are multiplied from the area of mounds, and estimates for one and the same century differ by a factor of five.",
    ],
    refs: [
      read(
        "Forgotten tells of Mali",
        "Penn Museum, Expedition",
        "https://www.penn.museum/sites/expedition/forgotten-tells-of-mali/",
        1983,
      ),
      read("Jenne-jeno II", "Seshat Global History Databank", "https://seshat-db.com/core/polity/428"),
      article("Djenné-Djenno"),
    ],
    plate: {
      kind: "proc",
      model: "canoe",
      name: "A dugout on the Niger",
      text: "imagined after boats still in use; wood doesn’t last in the floodplain, and none was found at Jenne-jeno.",
    },
    demo: {
      id: "tradesim",
      caption: "Load a canoe at Jenne-jeno and pole it north to the edge of the desert.",
      cfg: {
        title: "The flooded plain",
        from: "Jenne-jeno",
        to: "The desert’s edge",
        by: ["canoe"],
        startGold: 100,
        goods: [
          { name: "Rice", buy: 25, sell: 48, risk: 0.08 },
          { name: "Smoked fish", buy: 40, sell: 72, risk: 0.15 },
          { name: "Iron tools", buy: 75, sell: 125, risk: 0.22 },
        ],
        note: "The goods are known from digs. Prices and risks belong to the game, and so does paying in coins.",
      },
    },
    quiz: [
      {
        q: "What did the dig of 1977 disprove?",
        right: "That West African cities began with Arab trade",
        wrong: [
          "That the Niger floods its plain every year",
          "That iron was known south of the Sahara",
          "That rice was brought to Africa from Asia by sea",
        ],
        why: "The town had grown large centuries before any caravan from an Arab country reached it.",
      },
      {
        q: "How did the craftspeople of Jenne-jeno live?",
        right: "In separate mounds near one another",
        wrong: [
          "Inside the walls of a palace",
          "In camps that moved with the flood",
          "Each family with all the crafts",
        ],
        why: "Slag marks the smiths’ mounds and net weights those of the fishers, a short walk apart.",
      },
    ],
  },

  "yoruba-benin": {
    body: [
      "Two feet down, the spades rang. It was January 1938 and men were digging foundations for a house in the Wunmonije quarter of <strong>Ilé-Ifẹ̀</strong>, behind the king’s palace. Out came face after face of copper and brass, nearly life-size, calm, with full lips and fine lines running down the skin. More followed in the next months, seventeen or so. The exact number was never written down, and some were sold abroad before the government could forbid it.",
      "The first such head had been shown to the German traveler <strong>Leo Frobenius</strong> in 1910. He admired it, and concluded that colonists from lost Atlantis must have made it. In 1949 two experts declared the same head a modern copy. Conservators looked again in 2010. It is a casting over wax, like its neighbors, and old. Metal for the heads came a long way, much of it across the Sahara; the skill was at home, and shows in clay heads of the same beauty from the same town.",
      "For Yoruba people Ife is where the world began. Oduduwa climbed down on a chain and scattered earth on the water, and kings from many towns trace their crowns to him. Those of <strong>Benin</strong>, to the southeast, do so too, by way of a prince from Ife. British troops looted Benin’s palace in 1897. In June 2025 the Netherlands gave back 119 of its works, more than had ever come home at one time, and by an order of 2023 the Oba of Benin is the owner of what comes home.",
    ],
    facts: [
      ["Found", "From January 1938, in Wunmonije Compound"],
      ["Material", "Leaded brass, and some of nearly pure copper"],
      ["Made", "Between about 1100 and 1500"],
      ["Kept in", "Mostly in Ife and Lagos; one in the British Museum"],
    ],
    fails: [
      "If these are portraits of kings, they are flattering ones. The faces differ little, as those of ideal people do. Holes along the hairline suggest that real crowns or beards were fixed to them for ceremonies.",
      "“Bronze” is a habit. There is next to no tin in the heads of Ife, and many of the famous “Benin Bronzes” are brass, ivory or wood.",
    ],
    refs: [
      read(
        "A copper alloy head count: the Wúnmọníjẹ̀ Compound discoveries",
        "Afrique : Archéologie & Arts 19",
        "https://journals.openedition.org/aaa/4918",
      ),
      read(
        "The Olokun head reconsidered",
        "Afrique : Archéologie & Arts 9",
        "https://journals.openedition.org/aaa/266",
        2013,
      ),
      read(
        "Nigeria gives Benin ruler exclusive ownership of bronzes",
        "Cultural Property News",
        "https://culturalpropertynews.org/nigeria-gives-benin-ruler-exclusive-ownership-of-bronzes/",
        2023,
      ),
    ],
    plate: {
      kind: "glb",
      src: "models/ifeHead.glb",
      name: "A head from Ife",
      text: "lined skin, calm lips and small holes as on the castings of 1938; the face itself is invented.",
    },
    demo: {
      id: "network",
      caption: "How metal reached Ife, and what its crown meant to others.",
      cfg: network(
        "Ife’s connections, partly proved by metal and glass",
        {
          Ife: [340, 240, "the town of the heads, which also made its own glass beads", "big"],
          Takedda: [520, 80, "a copper town in Niger, visited by Ibn Battuta in 1353"],
          Gao: [220, 90, "the river port where desert goods changed hands"],
          Oyo: [120, 200, "a Yoruba kingdom of horsemen to the north"],
          Benin: [560, 320, "whose kings say that their line began with a prince from Ife"],
          "Igbo Olokun": [160, 330, "the grove at Ife where crucibles full of blue glass were found"],
        },
        [
          ["Takedda", "Gao", "copper"],
          ["Gao", "Ife", "brass, salt"],
          ["Ife", "Oyo", "beads"],
          ["Ife", "Benin", "a prince"],
          ["Igbo Olokun", "Ife", "blue glass"],
        ],
      ),
    },
    quiz: [
      {
        q: "How did Frobenius explain the head that he was shown in 1910?",
        right: "He credited settlers from Atlantis",
        wrong: [
          "He took it for a gift of Portuguese sailors",
          "He called it a copy made for tourists",
          "He praised the smiths of Ife by name",
        ],
        why: "He could not imagine African masters. Clay heads from the same soil show where the art grew up.",
      },
      {
        q: "Who owns the works returned to Benin, by Nigeria’s order of 2023?",
        right: "The Oba",
        wrong: ["The National Museum in Lagos", "The museum that returned them", "The state of Edo"],
        why: "The order recognizes the king as owner and keeper, because the works were taken from his ancestor’s palace.",
      },
    ],
  },

  "kanem-bornu": {
    body: [
      "Free people had been carried off and sold, relatives of the king among them. That is the complaint, in short, which <strong>Uthman ibn Idris</strong>, king of Bornu beside Lake Chad, sent to the sultan of Egypt in 1391 or 1392. Arab raiders called Judham were selling his subjects in the markets of Egypt and Syria. He asks that governors, judges and market overseers look for them everywhere, question them, believe them when they say that they are free, and let them go.",
      "We know the letter because it was good style. <strong>Al-Qalqashandi</strong>, a secretary in the chancery at Cairo, was collecting models for a handbook on how to write to kings, and copied it. The original is gone. So is any answer, if one was given, and so are the people it speaks of.",
      "Bornu and its older half, <strong>Kanem</strong>, sold captives north themselves, for horses above all. To enslave a Muslim, though, was against the law that the king and the sultan shared, and the king had been Muslim by descent for three hundred years. His family, the Sefuwa, had just lost Kanem in a war and moved to the west of the lake. They would rule there until the nineteenth century, one of the longest reigns of a single family anywhere. Kanuri people in Borno have a ruler to this day, though from another family.",
    ],
    facts: [
      ["The letter", "From Bornu to Sultan Barquq, in the year 794 of the Islamic calendar"],
      ["Preserved by", "Al-Qalqashandi, who died in 1418"],
      ["The dynasty", "Sefuwa, from about the 11th to the 19th century"],
      ["Language", "Arabic; the king’s own was an early form of Kanuri"],
    ],
    fails: [
      "The letter protests against the enslavement of Muslims. It doesn’t condemn slavery, which fed the treasury of Bornu as it did that of Cairo.",
      "The first capital, Njimi, has not been found for certain. It was probably built of earth and mats, and the lake’s shore has wandered by many kilometers since.",
    ],
    refs: [
      {
        title: "Corpus of Early Arabic Sources for West African History",
        publisher: "Levtzion & Hopkins, Markus Wiener",
        published: 1981,
        url: "https://markuswiener.com/books/corpus-of-early-arabic-sources-for-west-african-history/",
      },
      read("Al-Qalqashandi", "Medieval Nubia", "https://www.medievalnubia.info/dev/index.php/Al-Qalqashandi"),
      article("Kanem–Bornu Empire"),
    ],
    plate: {
      kind: "glb",
      src: "models/timbuktuManuscript.glb",
      name: "An Arabic manuscript from the Sahel",
      text: "a loose sheaf of the kind kept in Timbuktu; this page begins a grammar that pupils learn by heart. The king’s letter itself is lost.",
    },
    demo: {
      id: "mapplot",
      caption: "The road from Lake Chad to Cairo, which the letter took and the captives too.",
      cfg: {
        title: "Bornu and the north; halts as known from later caravans",
        routes: [
          [
            [13, 12.5],
            [18.7, 12.9],
            [26.2, 15.1],
            [29.2, 25.5],
            [30.05, 31.24],
          ],
          [
            [26.2, 15.1],
            [32.9, 13.2],
          ],
        ],
        sites: [
          { name: "Bornu", at: [13, 12.5], note: "the land west of Lake Chad, where the king wrote" },
          { name: "Kanem", at: [14.2, 15.3], note: "the older kingdom, lost to the Bulala in the fourteenth century" },
          { name: "Bilma", at: [18.7, 12.9], note: "an oasis that lives from salt and dates" },
          { name: "Zawila", at: [26.2, 15.1], note: "the great slave market of the central Sahara" },
          { name: "Tripoli", at: [32.9, 13.2], note: "the nearest port on the Mediterranean" },
          { name: "Cairo", at: [30.05, 31.24], note: "seat of Sultan Barquq and of the secretary who kept the letter" },
        ],
      },
    },
    quiz: [
      {
        q: "Why was the king’s letter copied in Cairo?",
        right: "As an example of how kings write",
        wrong: ["As evidence in a trial of slave dealers", "To be read aloud in the markets", "To be sent on to Mecca"],
        why: "Al-Qalqashandi collected letters for a handbook of the chancery. We owe him the only text.",
      },
      {
        q: "What did the king object to?",
        right: "That free Muslims were being sold",
        wrong: [
          "That slaves were sold at all",
          "That Egypt paid too little for captives",
          "That his horses were stopped at the border",
        ],
        why: "Bornu traded in captives too. Its complaint rests on Islamic law, which forbade enslaving fellow Muslims.",
      },
    ],
  },

  "ethiopia-horn": {
    body: [
      "You look down on the roof first. It is a cross inside a cross inside a cross, level with the ground you stand on, and around it the rock drops away for twelve meters. <strong>Bete Giyorgis</strong>, the house of Saint George, was never built. Masons at Lalibela in northern Ethiopia cut a trench around a block of red volcanic stone and then carved the block, from the top down, into a church with doors, windows, gutters and a hollow inside.",
      "A mistake could not be mended. Whoever planned it knew that: the walls grow thicker toward the bottom, step by step, and bands of molding hide the steps. Ten more churches lie nearby, joined by tunnels. Ethiopian Christians say that King <strong>Lalibela</strong>, around 1200, was shown Jerusalem by God and told to make it here, and that angels worked on at night when the people slept. Saint George, they add, rode up in armor to ask why he had been forgotten, and his horse left its hoofprints in the trench.",
      "Archaeologists see more hands. Some of the halls began as something else, perhaps a fortified palace, and were turned into churches later; the work may have taken centuries. None of it is finished in the sense that a ruin is. Priests hold services in <strong>Ge’ez</strong>, a language that has not been spoken at home for about a thousand years, from books in a script in which each sign carries its own vowel. At Christmas pilgrims in white stand around the edge by the tens of thousands.",
    ],
    facts: [
      ["Plan", "A cross, 12 by 12 meters"],
      ["Depth of the trench", "About 12 meters"],
      ["Date", "Around 1200 by tradition; other parts of Lalibela are older"],
      ["World Heritage", "Since 1978, among the first sites listed"],
    ],
    fails: [
      "Because stone was only taken away, there is no mortar, no timber and no foundation deposit to date. Tool marks and the order of the cuts must do instead.",
      "Templars, Egyptians and Indians have all been named as the true architects. The plans, the moldings and the script belong to Ethiopia, with a tradition of rock churches before Lalibela and after it.",
    ],
    refs: [
      article("Church of Saint George, Lalibela"),
      article("Lalibela"),
      worldHeritage("Rock-Hewn Churches, Lalibela", 18),
    ],
    plate: {
      kind: "proc",
      model: "rockChurch",
      name: "Bete Giyorgis",
      text: "the church in its trench; the plan is simplified, and on two sides the rock is taken away to let one look in.",
    },
    demo: {
      id: "script",
      caption: "One letter, many vowels: enough signs to write the name Lalibela.",
      cfg: {
        title: "ላሊበላ reads la-li-be-la",
        glyphs: [
          { mark: "ለ", sound: "le", meaning: "the plain form of L, with a short e as in “the”" },
          { mark: "ሉ", sound: "lu", meaning: "a stroke at the right side turns it into lu" },
          { mark: "ሊ", sound: "li", meaning: "a stroke at the foot: li" },
          { mark: "ላ", sound: "la", meaning: "a longer right leg: la" },
          { mark: "በ", sound: "be", meaning: "the plain form of B" },
          { mark: "ቤ", sound: "bē", meaning: "B with a ring at the foot, the first sign of bete, “house of”" },
        ],
      },
    },
    quiz: [
      {
        q: "In which order was Bete Giyorgis made?",
        right: "From the roof down",
        wrong: ["From the altar outward", "From a tunnel below upward", "Arm by arm around a central pillar"],
        why: "First a trench was cut around the block, then the outside was carved, and at last the inside was hollowed out.",
      },
      {
        q: "What does an Ethiopic letter show that an English one doesn’t?",
        right: "The vowel that follows",
        wrong: ["The tone of the voice", "The end of the word", "The rank of the person named"],
        why: "Each consonant has seven forms. A stroke or ring tells which vowel goes with it.",
      },
    ],
  },

  "southern-eastern-kingdoms": {
    body: [
      "It is on the flag, on the coins and on the coat of arms, and for 137 years one of the eight originals was in another country. In 1889 a hunter, Willi Posselt, hacked a bird of soapstone from its column on the hill at <strong>Great Zimbabwe</strong>. He sold it to Cecil Rhodes, who gave his name to the colony and kept the bird in his house in Cape Town. Germany returned half of another in 2003. Rhodes’s bird, the last, came home in 2026.",
      "The birds stood among walls that climb over boulders and shut in whole courts. Below the hill runs the largest, <strong>250 meters</strong> around and up to eleven meters high, without a drop of mortar. Granite here splits in the sun into flat slabs, and masons needed only to trim them. Inside were houses of fine clay, where people lived with their cattle, their gold and plates from China and Persia. The town flourished from about 1200 to 1450 and traded by way of Kilwa and Sofala on the coast.",
      "White visitors looked for someone else to thank: Phoenicians, Arabs, the Queen of Sheba. David Randall-MacIver dug in 1905 and said that it was African and medieval; Gertrude Caton-Thompson dug in 1929 and said it again, with proof. The government of <strong>Rhodesia</strong> still had guidebooks changed in the 1970s. For Shona people the question had never arisen. <em>Dzimba dza mabwe</em>, houses of stone, gave the country its name in 1980, and elders go up the hill to speak with those who lived there.",
    ],
    facts: [
      ["Walls", "Up to 11 meters high, laid dry"],
      ["Flourished", "About 1200 to 1450"],
      ["The birds", "Eight known, of soapstone, all in Zimbabwe as of July 2026"],
      ["World Heritage", "Since 1986"],
    ],
    fails: [
      "Fish eagle and bateleur have both been proposed for the bird. But some have lips and toes, and they may be ancestors who carry messages.",
      "Older books give the town 18,000 people. Newer counts, which ask how many houses stood at one time, arrive at less than ten thousand.",
    ],
    refs: [
      read(
        "Last of Zimbabwe’s sacred stone birds returned from South Africa",
        "ABS Africa TV",
        "https://absafricatv.com/last-of-zimbabwes-sacred-stone-birds-returned-from-south-africa-in-historic-repatriation/",
        2026,
      ),
      article("Zimbabwe Bird"),
      worldHeritage("Great Zimbabwe National Monument", 364),
    ],
    plate: {
      kind: "glb",
      src: "models/zimbabweBird.glb",
      name: "A Zimbabwe bird",
      text: "a soapstone bird on its column, after the eight that were found; the beak is completed, and the column cut short.",
    },
    demo: {
      id: "buildstack",
      caption: "Lay the great wall, narrower toward the top so that it leans on itself.",
      cfg: {
        title: "The Great Enclosure, in ten courses of about a meter",
        monument: "The great wall",
        stone: "trimmed granite, no mortar",
        of: "granite",
        courses: [1, 0.97, 0.94, 0.91, 0.88, 0.85, 0.82, 0.79, 0.76, 0.73],
      },
    },
    quiz: [
      {
        q: "What holds the walls of Great Zimbabwe together?",
        right: "The weight and fit of the stones",
        wrong: ["Lime burned from seashells", "Clay mixed with cattle blood", "Iron clamps between the blocks"],
        why: "Granite that splits into even slabs can be stacked like bricks. There is no mortar anywhere.",
      },
      {
        q: "Why did colonial officials dislike the findings of 1905 and 1929?",
        right: "They showed that Africans had built it",
        wrong: [
          "They placed the site outside the colony",
          "They proved that no gold was left",
          "They blamed Rhodes for the theft of the birds",
        ],
        why: "Rule over people “without history” was easier to defend. Guidebooks were still being censored in the 1970s.",
      },
    ],
  },
};
