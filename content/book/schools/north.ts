import type { SchoolText } from "../contents.ts";
import { gates, network } from "../figures.ts";
import { article, readIn, worldHeritage } from "../references.ts";

const read = readIn("2027-01");

export const NORTH: SchoolText<"vol4"> = {
  "first-americas": {
    body: [
      "Something dropped out of the shovel of a loader near Wilsall in Montana, in May 1968, and Ben Hargis climbed down to look. It was a stone blade as long as his hand, red with dust. Behind it in the sandstone lay more than a hundred others, all rubbed with ocher, and among them bones of a boy who had died before he was two. The blades were of the kind called <strong>Clovis</strong>, thin, with a groove struck up from the base to take the shaft. No older grave is known in North America.",
      "When the child’s genes were read in 2014, his people turned out to be close kin of the ancestors of most Native Americans alive today, north and south. That summer he went back into the ground, in a patch of sagebrush near the place where he had lain for some 12,600 years. Larson Medicinehorse, a Crow sun dance chief, led the burial, with people of five other nations beside him. “Today I’m here to put this boy to rest,” he said, “I hope forever.”",
      "For fifty years students learned that Clovis hunters were the first. Then older traces came up, too many to explain away. The oldest that many archaeologists accept are <strong>footprints</strong> at White Sands in New Mexico, of children and grown people on the shore of a vanished lake. Seeds, pollen and quartz in the layers put them between 21,000 and 23,000 years ago, when ice closed the way from Alaska. Many nations have accounts of their own, of emerging from the earth or coming down from the sky, and say that their people have always been here.",
    ],
    facts: [
      ["Found", "May 1968, on the Anzick ranch, Montana"],
      ["In the grave", "One small boy, over a hundred tools, red ocher"],
      ["Reburied", "June 2014, by six nations"],
      ["Oldest footprints", "21,000 to 23,000 years, White Sands, as of 2023"],
    ],
    fails: [
      "Critics of the White Sands dates suspect that old carbon crept into the seeds. Two further methods gave the same age in 2023; some archaeologists still want to see tools.",
      "One child can’t stand for all. His genome tells of one family of peoples, and other groups came later, among them the ancestors of Inuit and of Dene.",
    ],
    refs: [
      read(
        "Ancient reburial: 12,600-year-old Clovis child set to rest forever",
        "Livingston Enterprise",
        "https://www.livingstonenterprise.com/content/ancient-reburial-12600-year-old-clovis-child-set-rest-forever",
        2014,
      ),
      read(
        "What do we know about Montana’s earliest residents?",
        "Montana Public Radio",
        "https://www.mtpr.org/montana-news/2024-12-05/what-do-we-know-about-montanas-earliest-residents",
        2024,
      ),
      {
        title: "Independent age estimates resolve the controversy of ancient human footprints at White Sands",
        publisher: "Science",
        published: 2023,
        url: "https://doi.org/10.1126/science.adh5007",
      },
    ],
    plate: {
      kind: "glb",
      src: "models/clovisPoint.glb",
      name: "A Clovis point",
      text: "with the groove at its base, as many have been found; it copies none of the blades from the child’s grave.",
    },
    demo: {
      id: "mapplot",
      caption: "Along the coast or between the ice sheets: two ways south, each with its defenders.",
      cfg: {
        title: "Ways into the Americas; both lines are hypotheses",
        routes: [
          [
            [66, -187],
            [65, -167],
            [57, -153],
            [52, -131],
            [40, -124],
            [15, -97],
            [-15, -76],
            [-41.5, -73.2],
          ],
          [
            [65, -167],
            [64.2, -146],
            [55, -118],
            [46, -110.7],
            [32.8, -106.2],
          ],
        ],
        sites: [
          { name: "Swan Point", at: [64.2, -146], note: "hearths in Alaska, about 14,000 years old" },
          { name: "Wilsall", at: [46, -110.7], note: "the grave of the Clovis child" },
          { name: "White Sands", at: [32.8, -106.2], note: "footprints, at least 21,000 years old by three methods" },
          {
            name: "Huaca Prieta",
            at: [-7.9, -79.3],
            note: "a mound on the coast of Peru with traces of camps some 14,000 years old",
          },
          {
            name: "Monte Verde",
            at: [-41.5, -73.2],
            note: "a camp in Chile, long dated to about 14,500 years; a study of 2026 makes it about 8,000",
          },
        ],
      },
    },
    quiz: [
      {
        q: "Why do the White Sands footprints trouble the old story?",
        right: "They were made when ice blocked the way from Alaska",
        wrong: [
          "They show shoes of a kind first worn in Europe",
          "They lie above the layer with Clovis points",
          "They belong to a much older kind of human",
        ],
        why: "Whoever walked there had come before the ice sheets closed, or by water along the coast.",
      },
      {
        q: "Where is the Clovis child today?",
        right: "Buried near the place where he was found",
        wrong: ["In a museum in Copenhagen", "In a university’s cold store", "In the chapel of a Crow village"],
        why: "Six nations and the family that owned the land laid him back into the ground in June 2014.",
      },
    ],
  },

  "eastern-woodlands": {
    body: [
      "The sea is more than four hundred miles from Sumner County in Tennessee. Yet somebody there, around 1300, cut a disk from the wall of a <strong>lightning whelk</strong>, a snail of the Gulf of Mexico, polished it until it shone like a tooth and engraved it. In the middle is a sun with a cross. A square with looped corners frames it, and from its four sides crested birds look out, all turning the same way. Fifty-two such disks are known, with two holes near the rim for a cord.",
      "People wore them at the throat, and some were buried with them. Two of the finest lay at <strong>Castalian Springs</strong>, in a log-lined grave under a mound, in a bundle at the dead person’s feet. What the birds mean is partly a matter of asking. Muscogee and Chickasaw towns, whose ancestors lived here, have a fire with four logs that point to the four directions, a sun that is kin to it, and woodpeckers that go to war.",
      "By then their fields were old. Long before corn came, women in these woods were sowing <strong>goosefoot</strong>, sunflower and sumpweed, plants that are now mostly weeds, from about 1800 BCE. Corn took over after 900 CE and beans joined it around 1300. Planted together on one hill, corn holds up the beans, beans feed the soil, and squash shades out everything else. The Haudenosaunee call them the three sisters.",
    ],
    facts: [
      ["Shell", "Lightning whelk, from the Gulf coast"],
      ["Made", "About 1250 to 1400, first in Sumner County, Tennessee"],
      ["Known", "52 disks with four crested birds, as of 2019"],
      ["Worn", "On a cord, at the throat"],
    ],
    fails: [
      "Nearly all of these disks come from graves, many opened by collectors without any right. Since January 2024 museums in the United States must ask the nations concerned before they show such things.",
      "The crest makes woodpecker a good guess. A turkey has also been proposed, and so has a bird that lived only in stories.",
    ],
    refs: [article("Shell gorget"), article("Castalian Springs Mound Site"), article("Eastern Agricultural Complex")],
    plate: {
      kind: "glb",
      src: "models/shellGorget.glb",
      name: "A shell gorget with four birds",
      text: "newly drawn after the type; out of respect no disk from a grave is copied.",
    },
    demo: {
      id: "cropfield",
      caption: "Three sisters on one hill: see what the rain does to them.",
      cfg: {
        title: "Corn, beans and squash",
        crop: "the three sisters",
        plant: "sisters",
        note: "Real plots bear drought better when all three grow together; this game only counts rain.",
      },
    },
    quiz: [
      {
        q: "What did farmers of the eastern woods grow before corn?",
        right: "Goosefoot, sunflower and sumpweed",
        wrong: [
          "Wild rice and potatoes, in flooded fields",
          "Sweet potatoes and beans brought from Mexico",
          "Nothing; they lived by hunting alone",
        ],
        why: "They had tamed several plants of their own some 2,700 years before corn became important.",
      },
      {
        q: "How far had the shell of a Tennessee gorget come?",
        right: "From the Gulf of Mexico",
        wrong: ["From the Great Lakes", "From a river close by", "From the coast of California"],
        why: "Lightning whelks live in warm salt water, more than four hundred miles to the south.",
      },
    ],
  },

  "mississippian-world": {
    body: [
      "One basket holds about as much earth as a grown person cares to carry. To raise <strong>Monks Mound</strong>, opposite today’s St. Louis, people filled and emptied baskets some fifteen million times. The result is thirty meters high, covers more ground than the Great Pyramid and went up in stages, mostly between 950 and 1200. On the top stood a building longer than a tennis court. The monks came much later: they grew vegetables on it around 1810.",
      "Around the mound lay <strong>Cahokia</strong>, with a plaza leveled by hand, some 120 smaller mounds, and circles of red cedar posts that marked where the sun rose on certain days. By 1100 it held between ten and twenty thousand people; no city of the United States would be larger until after independence. Houses were built to a pattern and rebuilt in line. On feast days the whole town ate deer and drank black tea until they were sick, on purpose, and visitors left pots from as far as Louisiana.",
      "In a low ridge now called Mound 72, archaeologists found two people laid out with twenty thousand shell beads in the shape of a bird. They were long taken for men; by a study of 2016 one was a woman. Nearby lay rows of young women, dozens at a time, killed to be buried. Such power did not last. By 1350 the city was empty, and floods, drought, smoke and quarrels have all been blamed. The name is that of a people who came by later. <strong>Osage</strong>, Ponca and others count the builders among their ancestors, and the Osage bought one of the last mounds on the St. Louis side in 2009.",
    ],
    facts: [
      ["Height", "About 30 meters, in four terraces"],
      ["Earth moved", "22 million cubic feet, by the site’s own estimate"],
      ["City", "About 1050 to 1350, 10,000 to 20,000 people"],
      ["World Heritage", "Since 1982"],
    ],
    fails: [
      "“Vanished” is the wrong word for the people. They moved off over several generations, down the rivers and out onto the plains, and took corn, games and stories along.",
      "How many lived there depends on how many houses are thought to lie between the trenches. Estimates have run from three thousand to forty thousand.",
    ],
    refs: [
      read(
        "Monks Mound, text of the site’s sign",
        "Bruce Guthrie Photos",
        "https://www.bguthriephotos.com/graphlib.nsf/popIdentShow?OpenForm&FileName=CAHOKI_081010_566.JPG",
        2008,
      ),
      read(
        "Cahokia Mounds",
        "Infoplease, Columbia Electronic Encyclopedia",
        "https://www.infoplease.com/encyclopedia/places/north-america/us-notable/cahokia-mounds",
        2024,
      ),
      worldHeritage("Cahokia Mounds State Historic Site", 198),
    ],
    plate: {
      kind: "proc",
      model: "moundCity",
      name: "The center of Cahokia",
      text: "four terraces and the post circle are known from digs; the thatched house on top is a guess from its post holes.",
    },
    demo: {
      id: "buildstack",
      caption: "Raise Monks Mound terrace by terrace, as people did for two and a half centuries.",
      cfg: {
        title: "Monks Mound, simplified to eight stages",
        monument: "Monks Mound",
        stone: "clay and soil, carried in baskets",
        of: "earth",
        courses: [1, 0.95, 0.78, 0.73, 0.58, 0.54, 0.4, 0.36],
      },
    },
    quiz: [
      {
        q: "Who were the monks of Monks Mound?",
        right: "Trappists who gardened there around 1810",
        wrong: [
          "Priests of Cahokia’s sun temple",
          "Spaniards who had come up the river with de Soto",
          "Osage elders in white robes",
        ],
        why: "They lived on a mound nearby for four years, centuries after the city had been left.",
      },
      {
        q: "What shows that some people at Cahokia had great power over others?",
        right: "Young women killed and buried in rows",
        wrong: ["A law carved on a stone pillar", "Chains found in the plaza", "A census of slaves on deerskin"],
        why: "The graves of Mound 72 lie close to that of a pair laid out with thousands of shell beads.",
      },
    ],
  },

  "desert-civilizations": {
    body: [
      "By the light of a gasoline lamp in Show Low, Arizona, on June 22, 1929, an astronomer bent over a burned log. Andrew Douglass had been counting rings of trees for years. Good years make wide rings and dry ones narrow, and the pattern is the same for all pines of a region, so that beams can be lined up like pieces of a long ruler. He had two such rulers, one that reached back from his own day and one from ancient villages, and a gap between them. <strong>Beam HH-39</strong> had rings that fitted both.",
      "All at once the great houses of the desert had birthdays. <strong>Cliff Palace</strong> at Mesa Verde, with about 150 rooms under one overhang, was built mostly between 1190 and 1280. Then no more trees were felled. The rings also show why people may have left: from 1276 to 1299 they are as thin as paper. But there had been droughts before, and people had stayed. There had also been killings, cold summers and news of rain dances in the south that worked.",
      "Hopi, Zuni, Acoma and the towns on the Rio Grande name their clans’ old homes, and go back to them to pray. Lower down, where Phoenix is now, another people had dug hundreds of miles of <strong>canals</strong> with sticks and led two rivers to cotton and corn. The city’s engineers reused some of the ditches after 1867. Their makers are called Huhugam by the Akimel O’odham, who farm there still and count them as forebears.",
    ],
    facts: [
      ["The beam", "HH-39, dug up at Show Low in 1929"],
      ["Cliff Palace", "About 150 rooms, built mostly 1190–1280"],
      ["Great drought", "1276 to 1299, by the rings"],
      ["World Heritage", "Mesa Verde, since 1978"],
    ],
    fails: [
      "“Anasazi,” the name in older books, is a Navajo word that can mean ancestors of enemies. Pueblo people prefer to speak of their ancestors as ancestral Pueblo people.",
      "A ring dates the death of a tree. Good beams were pulled out and used again, so the youngest wood in a room, and only that, tells when it was built.",
    ],
    refs: [
      read(
        "Earth Notes: the missing rings",
        "KNAU Arizona Public Radio",
        "https://knau.org/post/earth-notes-missing-rings",
        2009,
      ),
      read(
        "Southwestern archaeological tree-ring dating: 1930–1942",
        "Bulletin of the History of Archaeology",
        "https://doi.org/10.5334/bha.07202",
      ),
      worldHeritage("Mesa Verde National Park", 27),
    ],
    plate: {
      kind: "proc",
      model: "pueblo",
      name: "Houses under a cliff",
      text: "rooms, T-shaped doors and a round kiva as at Mesa Verde, with eight rooms in place of a hundred and fifty.",
    },
    demo: {
      id: "waterflow",
      caption: "Open and shut the gates of a Huhugam canal. Fields and names are simplified.",
      cfg: gates("A canal near today’s Phoenix", "Salt River", [
        ["head gate", "Corn"],
        ["second gate", "Cotton"],
        ["third gate", "Beans and squash"],
        ["tail gate", "Agave on the slope"],
      ]),
    },
    quiz: [
      {
        q: "What did Beam HH-39 do?",
        right: "It joined two tree-ring records into one",
        wrong: [
          "It proved that Cliff Palace had burned down",
          "It showed that pines had once grown in Phoenix",
          "It carried the oldest carved date in Arizona",
        ],
        why: "Its rings matched the end of the old series and the start of the modern one.",
      },
      {
        q: "Where did the people of Mesa Verde go?",
        right: "South, to the ancestors of today’s Pueblo towns",
        wrong: [
          "North, to hunt buffalo with the Lakota",
          "To the coast, by way of the Colorado River",
          "Nowhere; they starved where they lived",
        ],
        why: "Hopi, Zuni and Rio Grande towns have the same pots, rooms and ceremonies, and remember the places.",
      },
    ],
  },

  "northern-nations": {
    body: [
      "“Tent,” “Woman” and “Dog” were the names of three stones in the snow near <strong>Innaanganeq</strong>, in the far northwest of Greenland. They were iron. A meteorite had broken up over the ice thousands of years ago, and for more than a thousand years people walked for days to reach the pieces, pounded off flakes with hammerstones of basalt and beat them, cold, into blades for harpoons and knives. Heaps of worn-out hammers lie around the place where Woman stood.",
      "Iron from the sky has its own chemistry, so its travels can be followed. A flake turned up at Silumiut on Hudson Bay, more than 1,500 kilometers away. Beside it lay iron that had been smelted in Europe and come by way of the <strong>Norse</strong> farms in Greenland. Both were there at least four hundred years before Henry Hudson. Some archaeologists think that word of metal drew the ancestors of the Inuit east from Alaska, across the whole top of a continent, in a few generations around 1200.",
      "In winter, on the way, a family could have a house in an hour. With a long knife of bone or ivory the builder cuts blocks from one drift of packed snow and sets them in a rising spiral that leans inward and closes over his head. In spring an <strong>iglu</strong> is gone and nothing tells an archaeologist where it stood. Robert Peary shipped the three great stones to New York in the 1890s and sold them. Tent, thirty tons of it, is the largest meteorite in any museum.",
    ],
    facts: [
      ["The iron", "From the Cape York meteorite, Innaanganeq"],
      ["Largest piece", "Ahnighito, “Tent,” about 30 tons"],
      ["Kept in", "American Museum of Natural History, New York"],
      ["Traded", "As far as Hudson Bay, by the 12th century"],
    ],
    fails: [
      "Snow houses were never the only ones, or even the most common. Many Inuit wintered in houses of stone, turf and whale ribs, and in summer in tents of skin.",
      "Iron need not have started the great migration. Whales, warmer seas and feuds at home are rival reasons, and people rarely move for one alone.",
    ],
    refs: [
      read(
        "Iron utilization by Thule Eskimos of central Canada",
        "American Antiquity",
        "https://doi.org/10.2307/279720",
        1973,
      ),
      read(
        "Greenland’s Iron Age came from space",
        "ScienceNordic, Archeolog-home",
        "https://archeolog-home.com/pages/content/greenland-s-iron-age-came-from-space.html",
        2014,
      ),
      read("Inuit and the Cape York meteorite", "Heather Pringle", "https://heatherpringle.com/tag/inuit/"),
    ],
    plate: {
      kind: "proc",
      model: "snowHouse",
      name: "A house of snow",
      text: "built as Inuit builders still show it; none can be excavated, for they melt.",
    },
    demo: {
      id: "network",
      caption: "Metal and ivory on the move across the Arctic around 1200.",
      cfg: network(
        "Arctic exchange, traced by the chemistry of metal",
        {
          Innaanganeq: [400, 90, "the three stones of iron", "big"],
          "Skraeling Island": [260, 60, "houses in the high Arctic with Norse rivets and woolen cloth"],
          Silumiut: [200, 230, "a village on Hudson Bay with iron of both kinds"],
          Kitlineq: [90, 130, "Victoria Island, near rivers where copper lies on the ground"],
          "Norse Greenland": [590, 220, "farms that paid their church taxes in walrus tusks"],
          Norway: [640, 330, "where the tusks were sold on"],
        },
        [
          ["Innaanganeq", "Skraeling Island", "sky iron"],
          ["Skraeling Island", "Silumiut", "blades"],
          ["Kitlineq", "Silumiut", "copper"],
          ["Norse Greenland", "Innaanganeq", "iron, cloth"],
          ["Norse Greenland", "Norway", "walrus ivory"],
        ],
      ),
    },
    quiz: [
      {
        q: "How can archaeologists tell where a flake of Arctic iron came from?",
        right: "By what it is made of",
        wrong: ["By the maker’s mark on it", "By its weight in the hand", "By the depth of the ice above it"],
        why: "Meteorites hold nickel in proportions that smelted iron doesn’t have, and each fall has its own mix.",
      },
      {
        q: "What must the snow for an iglu be like?",
        right: "Packed hard by the wind in a single drift",
        wrong: [
          "Wet enough to be rolled into balls",
          "Freshly fallen and loose",
          "Melted and frozen again into clear ice",
        ],
        why: "Only firm, even snow can be cut into blocks that lean on each other without breaking.",
      },
    ],
  },

  "pacific-nations": {
    body: [
      "Makah elders had always told of a slide that buried part of <strong>Ozette</strong>, their whaling town at the outermost corner of Washington State. In February 1970 a storm bit into the bank above the beach, and there were the houses. A hiker saw canoe paddles sticking out and telephoned. Ed Claplanhoo, the tribe’s chairman, first thought the caller a dubious character. Then he called an archaeologist he had known at college, and they hurried, because visitors were already carrying things off.",
      "Mud had kept out the air, so wood lay there as fresh as on the day it was covered: looms, cradles, toys, bowls still smelling of seal oil. In eleven years more than <strong>55,000 objects</strong> came out, washed free with garden hoses, for a trowel would have cut them. Among them were boxes without a nail. The maker takes one long plank of cedar, cuts three grooves across it, steams it until it gives, folds it into four sides and pegs or sews the last corner. Hot stones dropped into such a box will boil fish.",
      "Students brought up finds they could not name, and old people from Ozette families told them what each was for, in Makah. All of it stays in <strong>Neah Bay</strong>, in the tribe’s own museum, opened in 1979. The town was not poor or alone. Its whale oil went up and down a coast where people traded shell money, copper, slaves and little oily fish, and gave great feasts at which a chief’s name rose with what he gave away.",
    ],
    facts: [
      ["Buried", "Six cedar longhouses, by one mudslide"],
      ["When", "About 1500 by the first dates, up to 1750 by later ones"],
      ["Excavated", "1970 to 1981"],
      ["Kept in", "Makah Museum, Neah Bay"],
    ],
    fails: [
      "Because so much is preserved, Ozette is taken for a typical town. It was a rich one at a corner where whales pass close to the shore; villages up the rivers lived otherwise.",
      "Before the dig, courts and scholars gave spoken history little weight. Here it was right about the slide. It doesn’t follow that every story is a report, and tellers don’t claim so.",
    ],
    refs: [
      read(
        "Archaeology at Ozette",
        "Makah Cultural and Research Center, University of Washington",
        "https://content.lib.washington.edu/cmpweb/exhibits/makah/arch.html",
      ),
      read(
        "The home of my family: Ozette, the Makahs, and Doc Daugherty",
        "Washington State Magazine",
        "https://magazine.wsu.edu/2009/04/01/the-home-of-my-family-ozette-the-makahs-and-doc-daugherty/",
        2009,
      ),
      read(
        "Makah riches on view in new museum annex",
        "The Seattle Times",
        "https://archive.seattletimes.com/archive/19930530/1703958/makah-riches-on-view-in-new-museum-annex",
        1993,
      ),
    ],
    plate: {
      kind: "glb",
      src: "models/bentwoodBox.glb",
      name: "A bentwood box",
      text: "one plank, three folds, one seam, as at Ozette; the painted face is in the manner of the coast and belongs to no family.",
    },
    demo: {
      id: "network",
      caption: "What canoes carried along the northwest coast before any ship came.",
      cfg: network(
        "A coast of traders; distances are not to scale",
        {
          Ozette: [330, 300, "Makah whalers and their oil", "big"],
          Nootka: [230, 220, "the bay where dentalium shells were raked from the seabed"],
          "Haida Gwaii": [110, 90, "islands of great cedars and great canoes"],
          Nass: [340, 60, "river of the eulachon, a fish so fat that it burns like a candle"],
          "The Dalles": [560, 330, "rapids on the Columbia, where a fair was held at salmon time"],
          "Copper River": [600, 90, "Ahtna country in Alaska, with copper in the gravel"],
        },
        [
          ["Nootka", "Ozette", "shell money"],
          ["Haida Gwaii", "Nass", "canoes"],
          ["Nass", "Nootka", "fish grease"],
          ["Copper River", "Nass", "copper"],
          ["Ozette", "The Dalles", "whale oil"],
        ],
      ),
    },
    quiz: [
      {
        q: "How is the side of a bentwood box made?",
        right: "From a single plank, folded with steam",
        wrong: [
          "From four boards, glued with fish skin",
          "From a hollowed log, sawn in half",
          "From strips of bark, woven and tarred",
        ],
        why: "Three grooves let the plank bend at the corners. Only the last corner has to be joined.",
      },
      {
        q: "Why did the diggers at Ozette use water hoses?",
        right: "Metal tools would have cut the soft wood",
        wrong: [
          "The mud had set as hard as concrete",
          "Salt had to be rinsed out of the bones",
          "The law forbade them to use spades",
        ],
        why: "Wood that has been wet for centuries is as soft as cheese, though it looks new.",
      },
    ],
  },

  "indigenous-governance": {
    body: [
      "Four white squares and a tree, on purple, joined by a white line that runs on past both edges: that is the <strong>Hiawatha Belt</strong>, woven of shell beads. The tree in the middle is Onondaga, where the council fire burns. The squares are Mohawk and Oneida on one side, Cayuga and Seneca on the other. The line has no end, so that others may join. In October 1989, after more than ninety years in the keeping of New York State, the belt came back to Onondaga, and two thousand people came to see it.",
      "A belt is not read like a page. Someone who has learned the words holds it and speaks. What this one keeps is the <strong>Great Law of Peace</strong>, by which five nations south of Lake Ontario stopped killing one another. A man called the Peacemaker, the mourner Hiawatha and a woman named Jigonsaseh brought it from town to town. Fifty chiefs sit for the nations. Clan mothers choose them, and take the office away again from a man who won’t listen.",
      "The Haudenosaunee, “people of the <strong>longhouse</strong>,” took their home as the model. Theirs was up to a hundred meters long and roofed with elm bark, with one fire for every two families and a door at each end. In the council too, sides face each other across a fire: Mohawk and Seneca speak first, Oneida and Cayuga answer, and Onondaga settles it or sends it back. The Grand Council still meets, and nothing is decided there until all can live with it.",
    ],
    facts: [
      ["The nations", "Mohawk, Oneida, Onondaga, Cayuga, Seneca; Tuscarora since about 1722"],
      ["Seats", "Fifty, filled by the clan mothers"],
      ["The belt", "Returned to Onondaga in October 1989"],
      ["Founded", "Between the 12th and the 16th century"],
    ],
    fails: [
      "No record gives the year of the founding. An eclipse in the story has been matched to 1142. Walls around villages, which vanish only later, lead many archaeologists to the fifteenth or sixteenth century.",
      "The belt is younger than what it tells. Beads of this fine, even kind were drilled with metal, after 1600. Earlier strings and belts may have said the same.",
    ],
    refs: [
      read(
        "Return of twelve wampum belts to the Onondaga Nation",
        "Onondaga Historical Association",
        "https://cnyhistory.org/?p=29573",
      ),
      read(
        "Onondaga Nation searches for items lost more than 100 years ago",
        "The Daily Orange",
        "https://dailyorange.com/2019/03/haudenosaunee-peoples-still-fighting-return-cultural-items-nearly-30-years-federal-law-passed/",
        2019,
      ),
      read("Wampum", "Onondaga Nation", "https://www.onondaganation.org/culture/wampum"),
    ],
    plate: {
      kind: "proc",
      model: "longhouse",
      name: "A longhouse",
      text: "bark over bent poles, as postholes and old reports describe; real ones were many times longer, and covered to the end.",
    },
    demo: {
      id: "council",
      caption:
        "A question goes around the fire at Onondaga, clockwise from the top. The words are invented, the order of the nations is not.",
      cfg: {
        title: "The Grand Council, much shortened",
        scenario: "Strangers from the east ask for a path through our land. Shall they have it?",
        voices: [
          { name: "Onondaga", lean: "We open the fire and lay the question down." },
          { name: "Mohawk, Seneca", lean: "A path brings traders. It also brings soldiers. Let it be narrow." },
          { name: "Oneida, Cayuga", lean: "We agree, if their guides are our own people." },
          { name: "Clan mothers", lean: "Tell them who answers for it when a child is hurt." },
        ],
        resolution:
          "Onondaga finds them of one mind: a narrow path, our guides, and a name to call on. The speaker takes it to the strangers.",
      },
    },
    quiz: [
      {
        q: "Who chooses the chiefs under the Great Law?",
        right: "The clan mothers",
        wrong: ["The warriors, by a race", "The oldest chief of each nation", "All grown people, by secret ballot"],
        why: "They name a man, warn him if he fails his people, and can remove him.",
      },
      {
        q: "Why does the white line on the belt run past its edge?",
        right: "Other nations may join",
        wrong: [
          "The weaver ran out of purple",
          "It points to the graves of the founders",
          "The belt was cut from a longer one",
        ],
        why: "The Tuscarora did so about 1722, and five nations became six.",
      },
    ],
  },

  "indigenous-caribbean": {
    body: [
      "Some of the stones weigh more than a ton, and they were carried up from the river to stand in a row in the mountains of Puerto Rico. They mark the edge of a playing field. At <strong>Caguana</strong>, near Utuado, people laid out about a dozen such fields around 1270, and pecked faces into the slabs: a heron, wrapped infants, a woman with frog’s legs and big ears who is taken for Atabey, mother of waters.",
      "The field is a <strong>batey</strong>, and so is the game. Two teams kept a ball in the air with shoulders, hips and knees, never with their hands. Spaniards had not seen rubber before; one wrote that the ball jumped about as if it were alive. Villages played for honor and goods, women played too, and Bartolomé de las Casas watched whole towns come to see it. Heavy rings of polished stone, found all over the island, may copy the belts that players wore.",
      "Hurricane Eloise uncovered an older place in 1975. Near Ponce a man looking for firewood after the flood came upon rows of stones at <strong>Tibes</strong>, with seven fields and a plaza, most of them from between 900 and 1200. The people who met Columbus are called <strong>Taíno</strong>, a word of theirs for good or noble. Violence, forced labor and smallpox killed most of them within two generations, and schoolbooks wrote that all had died. Many islanders never believed it. In 2018 a genome from the Bahamas, a thousand years old, turned out to have living relatives in Puerto Rico.",
    ],
    facts: [
      ["Caguana", "About a dozen fields, laid out around 1270"],
      ["Tibes", "Seven fields, found after the hurricane of 1975"],
      ["The ball", "Rubber, solid, played without hands"],
      ["Words we use", "Hurricane, hammock, barbecue and canoe are Taíno"],
    ],
    fails: [
      "Dances, trials and the songs called areytos took place on the same ground as the ball games. An empty rectangle doesn’t say what it was used for on a given day.",
      "In 1492 no people as a whole called itself Taíno. Islanders gave the names of their towns and leaders; the common name spread with scholars and is now borne with pride.",
    ],
    refs: [
      article("Caguana Ceremonial Ball Courts Site"),
      read(
        "Tibes Indigenous Ceremonial Center",
        "Tour Ponce",
        "https://tourponce.com/tibes-indigenous-ceremonial-center",
      ),
      article("Taíno"),
    ],
    plate: {
      kind: "proc",
      model: "ballCourt",
      name: "A ball court of Mexico",
      text: "shown for comparison. Sloping walls and a ring belong to the Maya and their neighbors; a Caribbean batey was flat, with upright stones.",
    },
    demo: {
      id: "mapplot",
      caption: "From the Orinoco up the chain of islands, over some two thousand years.",
      cfg: {
        title: "Into the Caribbean; the southern route is the best supported",
        routes: [
          [
            [8.6, -62.2],
            [10.7, -61.3],
            [14.6, -61],
            [17.1, -61.8],
            [18.3, -66.8],
          ],
          [
            [18.3, -66.8],
            [19.6, -71.6],
            [20.2, -75],
            [25.5, -76.7],
          ],
        ],
        sites: [
          { name: "Orinoco", at: [8.6, -62.2], note: "farmers and potters set out from here around 500 BCE" },
          { name: "Martinique", at: [14.6, -61], note: "early villages with fine red and white pots" },
          { name: "Caguana", at: [18.3, -66.8], note: "the stone rows in the mountains" },
          {
            name: "Quisqueya",
            at: [19.6, -71.6],
            note: "the island of five chiefdoms, now Haiti and the Dominican Republic",
          },
          { name: "Eleuthera", at: [25.5, -76.7], note: "where the woman lived whose genome was read in 2018" },
        ],
      },
    },
    quiz: [
      {
        q: "What surprised the Spaniards about the ball?",
        right: "It bounced",
        wrong: ["It was made of gold", "It was kicked into a net", "It was as large as a barrel"],
        why: "Rubber was unknown in Europe. Balls there were stuffed with hair or rags and hardly rose from the ground.",
      },
      {
        q: "How did a Taíno field differ from a Maya one?",
        right: "It was flat and had no ring",
        wrong: ["It lay inside a roofed hall", "It was used by priests only", "It was flooded before each game"],
        why: "Standing stones or low banks marked its edges. Sloping walls and stone rings belong to Mexico and Central America.",
      },
    ],
  },
};
