import type { SchoolText } from "../contents.ts";
import { network } from "../figures.ts";
import { article, readIn, worldHeritage } from "../references.ts";

const read = readIn("2027-01");

export const EUROPE: SchoolText<"vol8"> = {
  "carthage-europe": {
    body: [
      "Three blades, one above the other, were made to split an enemy’s planks, and behind them is a hollow that once fitted over a ship’s bow. Each of these bronze <strong>rams</strong> is as heavy as two grown men. They went down west of Sicily on March 10, 241 BCE, when Rome and Carthage met there for the last battle of a war that had gone on for twenty-three years. Some are bent, as if they had struck head-on. One bears a line in Punic. It has been read as a prayer to Baal that this ram may go into an enemy ship and make a big hole, though not everyone reads it so.",
      "Of the first eleven that were studied, seven name <strong>Roman</strong> officials who had approved the bronze. That is odd, for Rome won the day and lost only thirty ships. Perhaps Carthage, short of time, had manned vessels taken from Rome in earlier fights. The historian Polybius, who knew people on both sides, gives the enemy’s losses as fifty ships sunk and seventy captured. Fifteen years before, he counted 680 at a single battle, with nearly three hundred thousand men. If that is true, there has never been a larger one.",
      "On the shore near Tunis lie two quiet ponds, one long, one <strong>round</strong>. Appian describes the round one as a hidden harbor with quays, sheds for 220 ships, and an island from which the admiral saw everything. Excavators found ramps for about thirty on the island; around the edge there is room for some hundred and sixty. It was built late. Carthage had lost Sicily and gone to Spain for silver, Hannibal had marched from there over the Alps and lost as well, and a treaty allowed the city ten warships.",
    ],
    facts: [
      ["Rams found", "Twenty-seven by August 2024, the first in 2004"],
      ["Depth", "About 80 meters"],
      ["The round harbor", "325 meters across"],
      ["Kept in", "Favignana, in a former tuna factory"],
    ],
    fails: [
      "No ancient writer says that Rome sowed the ruins of Carthage with salt in 146 BCE. A century later the Romans built their own city on the spot.",
      "The numbers of Polybius are large and round. Many historians accept the ships and doubt the men.",
    ],
    refs: [
      read(
        "Battle of the Egadi: two rostrums and other artifacts resurface",
        "SicilyLab",
        "https://sicilylab.com/battle-of-the-egadi-two-rostrums-and-other-artifacts-resurface",
      ),
      read(
        "Inscriptions on rams from the Egadi Islands",
        "Attalus",
        "https://www.attalus.org/docs/cil/add_4.html",
        2016,
      ),
      read(
        "Carthago, with Appian’s account of its harbors",
        "Ostia-Antica.org",
        "https://ostia-antica.org/dict/topics/origin/presentation/origin-carthago.htm",
      ),
    ],
    plate: {
      kind: "proc",
      model: "harbor",
      name: "The round harbor of Carthage",
      text: "basin, island and ramps have been excavated; the roofs and the tower follow Appian’s words. Forty sheds stand for all.",
    },
    demo: {
      id: "matchup",
      caption: "Two fleets off Cape Ecnomus in 256 BCE, by the only count there is.",
      cfg: {
        title: "Rome and Carthage at sea",
        a: "Rome",
        b: "Carthage",
        stats: [
          { name: "Warships", a: 330, b: 350, source: "Polybius, book 1" },
          { name: "Men, in thousands", a: 140, b: 150, source: "Polybius, at 420 a ship" },
          { name: "Ships sunk", a: 24, b: 30, source: "Polybius" },
          { name: "Ships captured", a: 0, b: 64, source: "Polybius" },
        ],
      },
    },
    quiz: [
      {
        q: "What is odd about the rams from the battle of 241 BCE?",
        right: "Many name Roman officials, though Rome won",
        wrong: [
          "They were all cast in the same mold",
          "None of them shows any sign of having been used",
          "They were found a long way inland",
        ],
        why: "Carthage may have been using captured ships. Rome lost only thirty that day.",
      },
      {
        q: "What was the round harbor for?",
        right: "Warships",
        wrong: ["Fishing boats", "Grain barges", "Sea battles for show"],
        why: "Merchants had the long basin in front of it, and couldn’t see what went on inside.",
      },
    ],
  },

  "africa-roman-world": {
    body: [
      "She could hardly speak Latin, and her brother the emperor turned red. The sister of <strong>Septimius Severus</strong> had come to Rome from Leptis, their hometown on the coast of Libya. He gave her presents, made her son a senator and sent both home again. So a Roman biographer tells it. He adds that Severus himself never lost his African accent. The family’s language was Punic, the speech of Carthage, three hundred and fifty years after Carthage had been burned.",
      "Leptis was rich in olive oil, and after 193, when Severus had fought his way to the throne, it became splendid. He gave it a new harbor, a colonnaded street, a forum with heads of Medusa, and an <strong>arch</strong> with four fronts where the main roads cross. On its reliefs he rides in a chariot between his two sons and looks straight at you. The sons hated each other. When he was dead, Caracalla had his brother Geta killed and scratched out of every picture in the empire.",
      "Severus died in 211 at York, in the north of Britain. By then Africans were at home all over the Roman world as senators, lawyers, merchants and soldiers. Not far from there, near Carlisle on <strong>Hadrian’s Wall</strong>, a unit of Moors from today’s Morocco and Algeria had its fort. We know of them from an altar that their commander set up to Jupiter in the 250s. It was found in 1934 in the wall of a cottage.",
    ],
    facts: [
      ["Severus", "Born 145 at Leptis, emperor from 193 to 211"],
      ["The arch", "Put up for his visit in 203"],
      ["The altar of the Moors", "Dated 253 to 258"],
      ["World Heritage", "Leptis Magna, since 1982; put on the danger list in 2016"],
    ],
    fails: [
      "The biography with the blushing emperor was written long after his time and is full of inventions. Another story in it, of a Black soldier who frightened Severus at the Wall, may be one of them.",
      "Was he Black? A painting from Egypt shows him darker than his Syrian wife. Romans noticed such things, but they asked first whether somebody was a citizen.",
    ],
    refs: [
      read(
        "The life of Severus, from the Historia Augusta, translated by David Magie",
        "ToposText",
        "https://topostext.org/work/592",
        1921,
      ),
      read(
        "The first recorded African community in Britain",
        "Cumbria County History Trust",
        "https://www.cumbriacountyhistory.org.uk/first-recorded-african-community-britain-background-burgh-sands",
      ),
      worldHeritage("Archaeological Site of Leptis Magna", 183),
    ],
    plate: {
      kind: "proc",
      model: "romanArch",
      name: "A triumphal arch",
      text: "the plain kind, of which dozens stand in North Africa; the arch of Leptis has four fronts. The bronze chariot on top is imagined, and the inscription is put together from the emperor’s titles.",
    },
    demo: {
      id: "mapplot",
      caption: "One life across an empire, from the coast of Libya to the north of Britain.",
      cfg: {
        title: "Stations of Septimius Severus, 145 to 211",
        routes: [
          [
            [32.64, 14.29],
            [41.9, 12.5],
            [48.11, 16.86],
            [45.76, 4.83],
            [54.92, -3.05],
            [53.96, -1.08],
          ],
        ],
        sites: [
          { name: "Leptis Magna", at: [32.64, 14.29], note: "born here in 145" },
          { name: "Rome", at: [41.9, 12.5], note: "came to study, and later marched in with an army" },
          { name: "Carnuntum", at: [48.11, 16.86], note: "where his soldiers on the Danube made him emperor in 193" },
          { name: "Lyon", at: [45.76, 4.83], note: "beat his last rival near here in 197" },
          { name: "York", at: [53.96, -1.08], note: "died here on February 4, 211" },
          {
            name: "Aballava",
            at: [54.92, -3.05],
            note: "on Hadrian’s Wall, where the Moors had their fort some forty years after him",
          },
        ],
      },
    },
    quiz: [
      {
        q: "Which language did the family of Septimius Severus speak at home?",
        right: "Punic",
        wrong: ["Etruscan", "Coptic", "Greek"],
        why: "In Leptis the language of Carthage was still heard, and had long been written on public buildings.",
      },
      {
        q: "How is the unit of Moors on Hadrian’s Wall known?",
        right: "From an altar built into a cottage",
        wrong: [
          "From graves full of African coins",
          "From a letter of Severus to his sister",
          "From a picture on the arch at Leptis",
        ],
        why: "Its commander dedicated the stone to Jupiter. A later army list names the same unit.",
      },
    ],
  },

  "formation-al-andalus": {
    body: [
      "The columns were too short. When Abd al-Rahman, prince of <strong>Córdoba</strong>, wanted a mosque in 785, his builders gathered what old churches and Roman ruins had to offer: marble shafts of every color, few of them more than three meters high. A hall for thousands would have been as low as a cellar. So they put stone piers on top of the columns and tied each row together with two tiers of arches, one above the other, with nothing between them but air.",
      "The idea may have come from the Roman aqueduct at Mérida, where brick and stone take turns as they do here. The horseshoe shape was common in local churches. The prince himself was from <strong>Syria</strong>, one of the few of his family to get away when it was massacred in 750. He had crossed the whole of North Africa in disguise, and his mother’s people had taken him in. They were <em>Imazighen</em>, whom others call Berbers; so was most of the army that had come over from Tangier in 711.",
      "His successors enlarged the hall three times in the same manner, until 1,293 columns stood in it. For the prayer niche the emperor in <strong>Constantinople</strong> sent a master and sacks of golden mosaic. On the last part, from 987 or 991, Christian captives had to work in chains. Córdoba fell to Castile in 1236, and the mosque became a cathedral; in 1523 a church was built into its middle, over the protest of the town council. Mass is said there today, among 856 columns.",
    ],
    facts: [
      ["Begun", "785, enlarged until 994"],
      ["Columns", "856, once 1,293"],
      ["The niche", "Finished in 971, with Byzantine mosaic"],
      ["World Heritage", "Since 1984"],
    ],
    fails: [
      "The story that a church of Saint Vincent was shared by both faiths, and then bought for the mosque, was first told two hundred years later. Excavators don’t agree on what lies below.",
      "Christians, Jews and Muslims lived side by side in al-Andalus, and historians have praised it for that. They were not equal, and there were bad years.",
    ],
    refs: [
      read(
        "Pillar talk: fascinating facts about Córdoba",
        "Andalucia.com",
        "https://andalucia.com/cities/cordoba/fascinating-facts-1.htm",
      ),
      read(
        "The visual construction of the Umayyad caliphate in al-Andalus, by Susana Calvo Capilla",
        "Arts",
        "https://www.mdpi.com/2076-0752/7/3/36",
        2018,
      ),
      worldHeritage("Historic Center of Córdoba", 313),
    ],
    plate: {
      kind: "proc",
      model: "arcade",
      name: "Double arches of Córdoba",
      text: "three bays of the hall, as it still stands; each real column differs a little from the next.",
    },
    demo: {
      id: "timeline",
      caption: "Three centuries of Córdoba, from a landing to a civil war.",
      cfg: {
        title: "Al-Andalus under the Umayyads",
        span: [695, 1050],
        events: [
          {
            year: 711,
            name: "The crossing",
            note: "Tariq, an Amazigh commander, lands at the rock that is called after him: Gibraltar",
          },
          { year: 756, name: "A refugee rules", note: "Abd al-Rahman takes Córdoba" },
          { year: 785, name: "The mosque", note: "the first hall is built in about two years" },
          { year: 929, name: "A caliph in Spain", note: "Abd al-Rahman III claims the highest title in Islam" },
          { year: 971, name: "The golden niche", note: "with mosaic from Constantinople" },
          { year: 1009, name: "Civil war", note: "palaces are looted by the caliphs’ own troops" },
          { year: 1031, name: "The end", note: "the caliphate breaks up into some thirty small states" },
        ],
      },
    },
    quiz: [
      {
        q: "What problem did the double arches solve?",
        right: "The old columns were too short for a large hall",
        wrong: [
          "The ground shook too often for a heavy stone roof",
          "There was no wood left in Spain for the beams",
          "Two kings wanted to be named on one building",
        ],
        why: "A second tier on piers lifted the ceiling without making the hall dark.",
      },
      {
        q: "Where was the founder of the mosque from?",
        right: "Syria",
        wrong: ["Arabia", "Egypt", "Spain"],
        why: "Abd al-Rahman was a grandson of a caliph of Damascus, and his mother was Amazigh.",
      },
    ],
  },

  "almoravid-empire": {
    body: [
      "A gold coin, with a cross, and under it in good Arabic: the imam of the Christian Church, the pope. On the back it names the emir of the Catholics, Alfonso, son of Sancho, may God protect him. <strong>Alfonso VIII</strong> of Castile had such pieces struck in Toledo from the 1170s, and there was nothing strange about it. People trusted gold that looked like this. They called it maravedí, after the African dynasty whose money it copied: the Almoravids.",
      "These had come out of the Sahara. Camel herders of the <strong>Sanhaja</strong>, whose men veiled their faces, had been won for a strict Islam by a teacher named Ibn Yasin. In 1054 they took Sijilmasa, where the gold caravans from the south came in, and within two years were minting there. Around 1070 they pitched the camp that became Marrakesh. In 1086 the small Muslim kings of Spain called them to help against Castile. They helped, looked around, and soon deposed the kings.",
      "From the Senegal to the Ebro one state now held both ends of the gold road, and its <strong>dinars</strong> went from hand to hand as far as the markets of Italy. Little else is left to look at. When the next dynasty took Marrakesh in 1147, it tore down what the Almoravids had built. One domed pavilion, where people washed before prayer, disappeared under rubbish and later houses. It was dug out around 1950, from under several meters of earth, and its carved dome has no equal in the city.",
    ],
    facts: [
      ["The copied coin", "Struck at Toledo from the 1170s to 1218"],
      ["First Almoravid dinars", "Sijilmasa, about 1056"],
      ["The pavilion", "Built by Ali ibn Yusuf, 1117 or 1125"],
      ["Rediscovered", "1948 to 1953"],
    ],
    fails: [
      "“Fanatics from the desert” is half a portrait. Almoravid judges did burn books; their emirs also hired Christian knights and brought Andalusian woodcarvers to Morocco.",
      "Zaynab of Aghmat, a merchant’s daughter who married the founder of Marrakesh, is credited with half of his success. The chroniclers admired her and wrote two centuries later.",
    ],
    refs: [
      read(
        "Maravedí of Alfonso VIII",
        "Art of the Middle Ages, Williams College",
        "https://artofthemiddleages.com/s/main/item/4578",
      ),
      read(
        "Almoravid Koubba",
        "Discover Islamic Art, Museum With No Frontiers",
        "https://islamicart.museumwnf.org/database_item.php?id=monument;ISL;ma;Mon01;3;en",
      ),
      read(
        "The great gold empires",
        "Bank Al-Maghrib Museum, Rabat",
        "https://www.bkam.ma/museum/The-history-of-currency/The-great-gold-empires",
      ),
    ],
    plate: {
      kind: "proc",
      model: "minaret:almoravid",
      name: "A domed pavilion",
      text: "dome, crossing arches and basin follow the one of Marrakesh, which lay underground until 1952; its carving is simplified.",
    },
    demo: {
      id: "tradesim",
      caption: "South to north across one empire, from the High Atlas to the harbors of Spain.",
      cfg: {
        title: "From Aghmat to Almería",
        from: "Aghmat",
        to: "Almería",
        by: ["camel", "ship"],
        startGold: 100,
        goods: [
          { name: "Gold dust", buy: 60, sell: 96, risk: 0.15 },
          { name: "Dyed leather", buy: 15, sell: 33, risk: 0.05 },
          { name: "Ivory", buy: 30, sell: 68, risk: 0.12 },
          { name: "Sugar", buy: 12, sell: 28, risk: 0.2 },
        ],
        note: "Writers of the time name these goods. The prices are a game’s, and so are the dangers.",
      },
    },
    quiz: [
      {
        q: "Why did a Christian king put Arabic on his gold coins?",
        right: "People trusted money that looked Almoravid",
        wrong: [
          "His treaty with Marrakesh obliged him to",
          "He had become a Muslim in secret",
          "His mint had been captured with all its tools",
        ],
        why: "The text is Christian, but look, weight and script are those of the best-known gold in the west.",
      },
      {
        q: "Why is so little Almoravid building left in Marrakesh?",
        right: "Their successors pulled it down",
        wrong: ["It was built of wood", "An earthquake leveled the city", "It was shipped to Spain"],
        why: "The Almohads wanted to cleanse the city. A pavilion survived because it had been buried.",
      },
    ],
  },

  "almohad-empire": {
    body: [
      "On Fridays, when the preacher came, a door in the wall opened and out rolled a pulpit, with nobody pushing. A wooden screen rose from the floor around the caliph at the same moment. The machine in the <strong>Kutubiyya</strong> mosque of Marrakesh was the work of an engineer from Málaga, and those who saw it marveled. The pulpit still exists. Craftsmen in Córdoba had spent seven years on it from 1137, setting slips of colored wood and bone no bigger than a grain of rice.",
      "They had made it for somebody else. In 1147 Marrakesh fell to the <strong>Almohads</strong>, “those who affirm that God is one,” Amazigh people of the High Atlas who held the Almoravids for bad Muslims. They destroyed the old mosque, kept the pulpit and built a new mosque for it. Ten years later they built it again, next door and almost exactly alike. The reason given is that the first one didn’t face Mecca, though the second is a little farther off.",
      "Its tower, seventy-seven meters high, has no stairs. A ramp winds up inside, wide enough for a donkey. The Almohads built the same kind at Rabat, where it was never finished, and at <strong>Seville</strong>, where it carries a cathedral’s bells today. Their caliphs forced Jews and Christians to convert or leave. They also asked a judge from Córdoba, Ibn Rushd, to explain Aristotle to them. One of them banned his books in 1195. In Latin, under the name of Averroes, they were soon required reading in Paris.",
    ],
    facts: [
      ["The pulpit", "Made in Córdoba from 1137, now in the Badi Palace"],
      ["The mosques", "Begun in 1147 and about 1158"],
      ["Tower of Marrakesh", "77 meters with its copper balls"],
      ["Tower of Seville", "Finished in 1198, with a ramp as well"],
    ],
    fails: [
      "The balls on the tower are copper. Stories, in several versions and all untested, make them pure gold, melted from the jewels of a queen who had broken the fast.",
      "How the machine worked isn’t certain. Excavators found traces of it in the 1940s, and a study of 2021 proposes ropes, pulleys and winches. Those who described it had been meant to marvel.",
    ],
    refs: [
      article("Minbar of the Kutubiyya Mosque"),
      article("Kutubiyya Mosque"),
      read(
        "The retractable maqṣūra screen and mobile minbar of the Kutubiyya Mosque of Marrakesh",
        "Arqueología de la Arquitectura",
        "https://doi.org/10.3989/arq.arqt.2021.012",
        2021,
      ),
    ],
    plate: {
      kind: "proc",
      model: "minaret:almohad",
      name: "An Almohad minaret",
      text: "shaft and net of diamonds after the towers of Seville and Rabat; the upper part is put together from several.",
    },
    demo: {
      id: "timeline",
      caption: "From a preacher in the mountains to the last caliph.",
      cfg: {
        title: "The Almohads in Africa and Spain",
        span: [1110, 1280],
        events: [
          {
            year: 1121,
            name: "A preacher",
            note: "Ibn Tumart is hailed as the rightly guided one by his people in the Atlas",
          },
          { year: 1147, name: "Marrakesh", note: "the city is taken, and the first mosque is begun" },
          { year: 1172, name: "Seville", note: "becomes their capital north of the strait" },
          { year: 1195, name: "Victory at Alarcos", note: "Castile is beaten; Ibn Rushd falls from favor" },
          { year: 1212, name: "Las Navas", note: "three Christian kings break their army" },
          { year: 1248, name: "Seville falls", note: "the mosque becomes a cathedral, and the tower stays" },
          { year: 1269, name: "The last caliph", note: "another Amazigh dynasty, the Marinids, takes Marrakesh" },
        ],
      },
    },
    quiz: [
      {
        q: "What was remarkable about the pulpit of the Kutubiyya?",
        right: "It rolled out on its own when it was needed",
        wrong: [
          "It had been carved from one single tree",
          "It could be heard in every corner of the city",
          "It was made for a church in Córdoba at first",
        ],
        why: "A hidden mechanism moved it. The pulpit can be seen; the machine is gone.",
      },
      {
        q: "How did one get to the top of the Almohad towers?",
        right: "Up a ramp",
        wrong: ["By a rope lift", "On outside steps", "By ladders"],
        why: "At Marrakesh and Seville it winds around the core, so that one could ride.",
      },
    ],
  },

  "african-sicily": {
    body: [
      "Anna died in Palermo in August 1148, and her son Grisandus, a priest at court, wanted everybody to be able to read it. On her <strong>gravestone</strong> the news stands four times around a cross of colored stone: in Latin, in Greek, in Arabic, and in Arabic written with Hebrew letters. Each text has its own calendar. Muslims read that it was the year 543, and Greeks that the world was more than six thousand six hundred years old.",
      "Sicily had been ruled from Tunisia for two centuries and brought oranges, cotton and canals. Then Norman knights took it, and kept the tax office, its clerks and its language. King <strong>Roger II</strong> signed in Greek or Arabic. He had al-Idrisi, a scholar from Ceuta on the African side of the strait, question every traveler who landed, for fifteen years. The result, in 1154, was a map of the world on a disk of silver and a book to explain it. South is at the top. The disk was looted within a few years; the book survives in copies.",
      "His son and grandson built the <strong>Zisa</strong>, a summer palace whose name is the Arabic for splendid. Sea air came in over a pool and a channel of running water and rose through the walls, so that it stayed cool in August. Masters from North Africa hung its niches with stone honeycomb. The people who spoke their language did less well. Landlords pressed them, and they rose in revolt. From the 1220s Frederick II moved thousands of Muslims to Lucera on the mainland, where a later king sold those who were left as slaves in 1300.",
    ],
    facts: [
      ["Anna’s stone", "1149, 40 centimeters wide, shown in the Zisa"],
      ["Al-Idrisi’s book", "Finished in January 1154, with seventy maps"],
      ["The Zisa", "About 1165, 36 by 20 meters and 25 high"],
      ["World Heritage", "Arab-Norman Palermo, since 2015"],
    ],
    fails: [
      "Four scripts on a stone look like harmony. They also show who was at court. In the villages Muslims were being pushed off their land, and within a century hardly anybody in Sicily spoke Arabic. It lives on in Maltese.",
      "A silver disk two meters wide appears in many books. Al-Idrisi gives its weight, four hundred pounds, and not its size.",
    ],
    refs: [
      read(
        "Inscription in four languages",
        "Discover Islamic Art, Museum With No Frontiers",
        "https://islamicart.museumwnf.org/database_item.php?id=object;ISL;it;Mus01_C;34;en",
      ),
      read(
        "Al-Idrisi and Roger’s book, by Frances Carney Gies",
        "Aramco World",
        "https://archive.aramcoworld.com/issue/197704/al-idrisi.and.roger.s.book.htm",
        1977,
      ),
      worldHeritage("Arab-Norman Palermo and the Cathedral Churches of Cefalú and Monreale", 1487),
    ],
    plate: {
      kind: "proc",
      model: "courtyard:zisa",
      name: "The fountain hall of the Zisa",
      text: "niche, honeycomb and channel are still there; floor and doors are simplified.",
    },
    demo: {
      id: "network",
      caption: "Palermo in the middle of the sea: what came and went around 1150.",
      cfg: network(
        "Norman Palermo and its partners",
        {
          Palermo: [340, 170, "a city of perhaps a hundred thousand, in three languages", "big"],
          Mahdia: [250, 300, "a port in Tunisia, for a dozen years under King Roger"],
          Alexandria: [630, 330, "where the goods of India reached the Mediterranean"],
          Constantinople: [620, 80, "from whose empire Roger’s fleet carried off silk weavers"],
          Genoa: [150, 60, "merchants with a street of their own in Palermo"],
          Ceuta: [70, 230, "home of al-Idrisi, on the Strait of Gibraltar"],
        },
        [
          ["Palermo", "Mahdia", "grain"],
          ["Alexandria", "Palermo", "pepper, flax"],
          ["Constantinople", "Palermo", "mosaic masters"],
          ["Palermo", "Genoa", "cotton"],
          ["Ceuta", "Palermo", "a geographer"],
        ],
      ),
    },
    quiz: [
      {
        q: "Why does Anna’s gravestone bear four different years?",
        right: "Each community counted in its own way",
        wrong: [
          "She was buried and moved again three times",
          "The mason had copied from other stones",
          "Four members of her family lie below it",
        ],
        why: "Latin, Greek, Arabic and Hebrew readers had different calendars, and all were at court.",
      },
      {
        q: "On what was al-Idrisi’s great map engraved?",
        right: "A silver disk",
        wrong: ["A marble floor", "A copper globe", "An ivory panel"],
        why: "King Roger gave him the metal. Rebels carried the disk off a few years later.",
      },
    ],
  },

  "african-intellectual-europe": {
    body: [
      "High up in the walls of Pisa’s old churches sit soup plates. There are hundreds, green, blue and brown, and they come from Tunisia, Egypt, Sicily and Spain. The <strong>bowls</strong> were set into the masonry when it went up, from about 1000 on. No workshop in Pisa could make such a thing: local potters had no glaze that would hold water, let alone shine in the sun. Merchants had bought some of them and taken others by force; whether they were thanks, trophies or simply pretty is discussed. Later the finest came from Málaga by way of Majorca, which is why Italians call such ware maiolica.",
      "One of these merchants’ sons was Leonardo, called <strong>Fibonacci</strong>. His father ran the Pisan customs post at Béjaïa in Algeria, a town of candle makers and scholars, and sent for the boy to learn to reckon there. A teacher showed him the nine figures of the Indians and the sign 0, which the Arabs called zephir. He liked this, he wrote, more than anything else. In 1202 he put it into a thick book for people who had to convert currencies and split profits. Florence’s bankers were still forbidden to use the new signs in 1299.",
      "Medicine had taken the same way earlier. <strong>Constantine</strong>, a man from Tunisia, came to Salerno in the 1070s, became a monk at Monte Cassino and turned some two dozen Arabic books into Latin, often leaving out whose they were. His brothers in the monastery told that he had studied in Babylon and India, and that a storm at sea had ruined part of his luggage. Among the books was a traveler’s handbook by Ibn al-Jazzar, a doctor of Kairouan who was known for treating the poor. It was copied in Europe for five hundred years.",
    ],
    facts: [
      ["Bowls of Pisa", "From about 1000 on; copies have replaced them outside"],
      ["Book of Calculation", "1202, revised in 1228"],
      ["Constantine the African", "Died before 1099 at Monte Cassino"],
      ["Béjaïa", "Its wax gave French the word for candle, bougie"],
    ],
    fails: [
      "The new numerals had been seen in Europe before; a monk in northern Spain wrote nine of them in 976. Fibonacci showed what they were good for.",
      "“Arabic numerals,” “Arab medicine”: the names hide Indians, Greeks, Persians, Jews and Imazighen. They also hide Africa, where much of it was taught.",
    ],
    refs: [
      read(
        "Other peoples’ dishes: Islamic bacini on eleventh-century churches in Pisa, by Karen Rose Mathews",
        "Gesta",
        "https://doi.org/10.1086/675415",
        2014,
      ),
      article("Liber Abaci"),
      article("Constantine the African"),
    ],
    plate: {
      kind: "glb",
      src: "models/alhambraVase.glb",
      name: "A winged jar from Granada",
      text: "made at Málaga or Granada with the glaze that Italy admired; shape and handles follow the vases of the Alhambra, with simpler painting.",
    },
    demo: {
      id: "numeral",
      caption: "Leonardo’s lesson at Béjaïa: nine figures, and the sign that the Arabs call zephir.",
      cfg: {
        title: "Any number whatever, with ten signs",
        base: 10,
        symbols: "dots",
        note: "With Roman numerals one needed a counting board for every sum. With these, paper is enough.",
      },
    },
    quiz: [
      {
        q: "Where did Fibonacci learn to calculate with the new numerals?",
        right: "In Algeria, at his father’s post",
        wrong: [
          "In Baghdad, from al-Khwarizmi himself",
          "At Pisa, from a book in the cathedral",
          "In India, on a voyage for pepper",
        ],
        why: "His father looked after Pisan merchants at the customs house of Béjaïa.",
      },
      {
        q: "What did the people of Pisa set into the walls of their churches?",
        right: "Glazed bowls from across the sea",
        wrong: [
          "Anchors of ships that had come home",
          "Gravestones of rival merchants",
          "Shells with the names of the dead",
        ],
        why: "Nothing so bright was made in Pisa until the thirteenth century.",
      },
    ],
  },

  "granada-changing-world": {
    body: [
      "How can people be made to give up the language they were born to? Francisco <strong>Núñez Muley</strong>, well over seventy, put the question to the royal court of Granada in 1567. A new law banned Arabic, veils, dances and public baths. He took it apart point by point. Baths are for getting clean, he wrote; if women wished to meet lovers, they would find a better place. Christians in Egypt and Malta speak Arabic. And the clothes of Granada are no more Muslim than those of Castile: in Fez one dresses quite differently.",
      "His city had been the last Muslim capital in Spain. Above it stands the <strong>Alhambra</strong>, where the sultans of a small, rich and threatened state had built one courtyard finer than the last. In the Court of the Lions, begun after 1362, water rises in a marble basin on the backs of twelve beasts. A poem around the rim asks which of the two is flowing, the water or the stone. The basin never runs over, for it drains through as many holes as feed it. Taken apart and cleaned for ten years, the fountain has been running again since 2012.",
      "On January 2, 1492, the last sultan handed over the keys. A <strong>treaty</strong> promised his people their mosques, judges and customs for all time. It held for seven years. In 1499 Archbishop Cisneros of Toledo had thousands baptized and Arabic books burned by the heap, sparing those on medicine. Núñez Muley, who had been a page to Granada’s gentler archbishop, lost his case. The mountains rose in revolt in 1568. In the end Spain drove out some three hundred thousand people whose families had been Christian, on paper, for a century. Most went to North Africa.",
    ],
    facts: [
      ["The sultanate of Granada", "1238 to 1492"],
      ["The lions", "Twelve, each different, of marble from Macael"],
      ["The memorandum", "1567, kept in Madrid"],
      ["World Heritage", "The Alhambra, since 1984"],
    ],
    fails: [
      "As he looked back and wept, the last sultan is supposed to have been scolded by his mother. The scene was invented by a bishop to please an emperor.",
      "Dream of paradise or not, the Alhambra was also a fortress, a mint, an office and home to a few thousand people, most of whose houses are gone.",
    ],
    refs: [
      read(
        "From “A petition to the court,” by Francisco Núñez Muley",
        "Medieval Iberia, University of Pennsylvania Press",
        "https://muse.jhu.edu/books/9780812206456/9780812206456-13.pdf",
      ),
      read(
        "The restoration of the Fountain of the Lions, by María del Mar Villafranca Jiménez",
        "Digital Heritage 2015",
        "https://digitalheritage2015.sched.com/event/3yVN/keynote-maria-del-mar-villafranca-jimenez",
        2015,
      ),
      worldHeritage("Alhambra, Generalife and Albayzín, Granada", 314),
    ],
    plate: {
      kind: "proc",
      model: "courtyard:alhambra",
      name: "The Court of the Lions",
      text: "fountain, colonnades and pavilions as they stand, with fewer columns, and open on one side.",
    },
    demo: {
      id: "timeline",
      caption: "Granada, from its first sultan to the last ships.",
      cfg: {
        title: "A city and its promises",
        span: [1220, 1625],
        events: [
          { year: 1238, name: "First sultan", note: "Muhammad I makes Granada his capital and pays Castile for peace" },
          { year: 1362, name: "Court of the Lions", note: "Muhammad V, back from exile in Fez, starts to build" },
          { year: 1492, name: "The keys", note: "the city surrenders under a treaty of many articles" },
          { year: 1499, name: "Books burn", note: "forced baptisms break the treaty" },
          { year: 1567, name: "A plea", note: "Núñez Muley defends the customs of Granada" },
          { year: 1609, name: "Expulsion", note: "in five years some 300,000 people are shipped out of Spain" },
        ],
      },
    },
    quiz: [
      {
        q: "What did Núñez Muley argue about the clothes of Granada?",
        right: "That they belonged to a region, not to a religion",
        wrong: [
          "That they were cheaper than those of Castile",
          "That the king himself had worn them as a boy",
          "That only old women still cared for them",
        ],
        why: "Muslims in Fez or Turkey dressed otherwise, he pointed out, and Christians had regional dress too.",
      },
      {
        q: "How long did the treaty of Granada hold?",
        right: "Seven years",
        wrong: ["A century", "One winter", "Forty years"],
        why: "In 1499 mass baptisms began, although it had promised freedom of religion for all time.",
      },
    ],
  },
};
