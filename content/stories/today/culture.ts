import { article, type Story } from "../story.ts";

/** Art, music, film and language, as they stand now. */
export const CULTURE: readonly Story[] = [
  {
    slug: "the-bronzes-are-back-whose-are-they",
    title: "The Bronzes Are Back. Whose Are They?",
    dek: "The Netherlands returned 119 works to Nigeria in 2025, and in Benin City an old argument came back with them.",
    desks: ["arts-music", "african-history", "ancient-africa"],
    place: "Benin City, Nigeria",
    year: 2025,
    lat: 6.34,
    lon: 5.62,
    iso: "NGA",
    picture: "An Empty Showcase",
    text: [
      [
        "Forty at the gate",
        "The preview was going well until the singing started. On November 9, 2025 artists, donors and ambassadors were walking through the new Museum of West African Art in Benin City when some forty protesters pushed into the grounds, chanting for the Oba, the traditional king. Chairs flew. Guests were hurried into a safe room, though not the director of the British Museum, who found himself outside with the crowd. The opening, two days off, was canceled. The museum held none of the Benin Bronzes for which it had once been planned. The Oba wants them in his palace, from which they were taken in 1897, and he had asked the governor to stop the whole thing. Within days the state announced that it was taking back the land.",
        1,
      ],
      [
        "From 1897 to 2025",
        "That year British troops burned the city, killed people whom nobody counted and carried off the brass heads, leopards and plaques in which the kingdom kept its memory. The plaques had once covered the pillars of the palace and by then lay in a storeroom. Many of the works were auctioned to pay for the expedition, and they ended up in museums across Europe and America. Nigeria has asked for them since before most of today’s curators were born. In June 2025 it took delivery of 119 pieces from the Netherlands, the largest physical return until then. In February 2026 the University of Cambridge signed over 116 more, most of which were to follow. With each crate Nigerians have to settle whether the works belong to a nation, a city or a family.",
        2,
      ],
    ],
    timeline: [
      ["1897", "British forces loot the palace of Benin."],
      ["March 2023", "Nigeria’s president names the Oba as owner of what returns."],
      ["June 2025", "The Netherlands hands over 119 works."],
    ],
    card: [
      "Are the Benin Bronzes made of bronze?",
      "Mostly of brass. Much of the metal came to Benin as rings from Portuguese traders and was melted down by the palace’s own guild of casters.",
    ],
    quiz: {
      question: "What are people in Benin City arguing about?",
      right: "Who should keep the works that come home",
      wrong: ["Whether the returned works are genuine", "Whether Europe should be paid for having kept them safe"],
      why: "All agree that they were stolen. The Oba’s palace, the state and the museum’s founders disagree about where they belong now.",
    },
    prompts: [
      "If your great-grandfather’s house had been robbed, who in the family should get the things back?",
      "Can a museum be built without asking the neighbors?",
      "Should Europe wait until Nigeria has settled this?",
    ],
    sources: [
      ["Apollo: Trouble at the Museum of West African Art (2026)", "https://apollo-magazine.com/?p=1036066"],
      [
        "AFP, via Hürriyet Daily News: Netherlands Returns Bronzes (2025)",
        "https://www.hurriyetdailynews.com/netherlands-returns-over-100-benin-bronzes-210514",
      ],
    ],
    courses: ["CK-2", "HIS-710"],
  },
  {
    slug: "the-umbrellas-that-worry-lalibela",
    title: "The Umbrellas That Worry Lalibela",
    dek: "Steel roofs were put up to save Ethiopia’s rock churches from the rain, and now the people who pray there fear the roofs.",
    desks: ["language-culture", "ancient-africa"],
    place: "Lalibela, Ethiopia",
    year: 2018,
    lat: 12.03,
    lon: 39.04,
    iso: "ETH",
    picture: "A Roof over a Roof",
    text: [
      [
        "It hums in the wind",
        "You look down at the churches of Lalibela. They were cut into the rock of the Ethiopian highlands some eight hundred years ago, so that their roofs lie level with the ground, and rain had been eating them for as long. Over five of the eleven the European Union therefore set huge shelters, steel and white sheeting on tall masts, finished in 2008 and meant to be temporary. They keep the water off. They also shake, the people of the town say; they are loud in the wind, and they harm what they were built to save. In 2018 the town asked for them to be taken away at once, and UNESCO sent experts to look.",
        1,
      ],
      [
        "A museum with a congregation",
        "Lalibela was among the first sites on the World Heritage List in 1978. It has a more important list to keep, that of the saints’ days. Hundreds of thousands of pilgrims come each year, many of them on foot, and at Christmas they stand around the pits in white and sing through the night. Conservation here means work in a building that is never closed. Ethiopia and France have since drawn a new kind of roof, a lasting one, to go over all the churches. In 2023 the World Heritage Committee replied that not enough had been measured yet to say whether that was wise.",
        2,
      ],
    ],
    timeline: [["2023", "The World Heritage Committee asks for more data before any new roof is built."]],
    card: [
      "How do you build a church from the roof down?",
      "You dig a trench around a block of rock, then hollow it out from the top, and you may not make a mistake: nothing that has been cut away can be put back.",
    ],
    quiz: {
      question: "Why do people in Lalibela want the shelters removed?",
      right: "They fear that these will harm the churches",
      wrong: ["They spoil the view and keep the tourists away", "They were put up without the clergy’s permission"],
      why: "The roofs stop the rain but shake in the wind, and the community has reported vibration and harm.",
    },
    prompts: [
      "Who should decide: those who pray in a place, or those who can repair it?",
      "What in your town is being protected to death?",
      "Is a crumbling church with a choir better than a perfect one without?",
    ],
    sources: [
      ["UNESCO: On the Conservation of Lalibela (2018)", "https://whc.unesco.org/en/news/1900"],
      ["World Heritage Committee: Decision 45 COM 7B.35 (2023)", "https://whc.unesco.org/en/decisions/8309"],
    ],
    courses: ["CK-1", "HIS-940"],
  },
  {
    slug: "what-a-bass-line-is-doing-at-the-un",
    title: "What a Bass Line Is Doing at the UN",
    dek: "Reggae is on the world’s list of living heritage, which obliges somebody in Kingston to keep it alive.",
    desks: ["arts-music", "caribbean"],
    place: "Kingston, Jamaica",
    year: 2018,
    lat: 17.97,
    lon: -76.79,
    iso: "JAM",
    picture: "Sound System, Western Kingston",
    text: [
      [
        "Cerebral and sensual",
        "Diplomats seldom write about dance music. In 2018 a UNESCO committee had to, and it did not do badly: reggae, says its official description, is at once cerebral, socio-political, sensual and spiritual. The file also says where all that came from. Reggae grew up among the poor of western Kingston, out of older Jamaican styles, American rhythm and blues that drifted in by radio, and what neighbors on other islands were playing. It was the voice of people whom nobody asked, and others who felt the same took it up from Tokyo to Nairobi.",
        1,
      ],
      [
        "A list for things that move",
        "A temple can be fenced in. A rhythm has to be played. That is why there is a separate list for what UNESCO calls intangible heritage, and why a country that enters something on it must show who will pass it on. Jamaica pointed to its schools, where children learn the music from their first years to college, and to festivals that give the young ones a stage. It also named the jobs that reggae still does: to comment on the news, to let off steam, to praise God. By that measure a museum would be a bad sign. A teenager with a borrowed bass is a good one.",
        1,
      ],
    ],
    timeline: [
      ["1968", "“Do the Reggay” by the Maytals gives the music its name."],
      ["2018", "Reggae joins UNESCO’s list of living heritage."],
    ],
    card: [
      "What is a “riddim”?",
      "The bass line and drum pattern of a song, without the singer. In Jamaica one good riddim may carry dozens of different songs, by as many artists.",
    ],
    quiz: {
      question: "What must a country show to get music on this list?",
      right: "That people still practice it and pass it on",
      wrong: ["That it is in danger of dying out", "That it was invented there"],
      why: "The list is for living heritage. What counts is the community that keeps it going.",
    },
    prompts: [
      "Which sound from your street would you put on the list?",
      "Can a protest song survive an official honor?",
      "Who taught you the first song you knew by heart?",
    ],
    sources: [["UNESCO: Reggae Music of Jamaica", "https://ich.unesco.org/en/RL/reggae-music-of-jamaica-01398"]],
    courses: ["CK-1", "ENT-300"],
  },
  {
    slug: "three-ships-and-a-steel-drum",
    title: "Three Ships and a Steel Drum",
    dek: "Trinidad and Tobago has voted Columbus off its coat of arms, but his three ships are still at anchor there.",
    desks: ["arts-music", "caribbean"],
    place: "Port of Spain, Trinidad and Tobago",
    year: 2025,
    lat: 10.65,
    lon: -61.51,
    iso: "TTO",
    picture: "Pan and Sticks",
    text: [
      [
        "Made from what was left",
        "First the colony banned drums, because they drew crowds. So people in Trinidad beat bamboo, of different lengths for different notes, until that was forbidden too. Then came biscuit tins, brake drums and dustbins, and in the 1940s, with an American base on the island, oil barrels. Somebody found that a dent in the lid gave a note, and that another dent gave another. Respectable people called the players hooligans, and some of the early bands did fight in the street. But they tuned. By 1951 a band of young men was playing in London on instruments that nobody there had seen before.",
        1,
      ],
      [
        "Until 2031",
        "In 2024 Parliament made the steelpan the national instrument. A few months later it did something bolder. The country’s coat of arms has shown three ships since independence, those of Christopher Columbus, and members of both parties agreed to sail them off and put a golden pan in their place. It was passed, signed and proclaimed. Then there was an election, and the new government put the change off until 2031. Reprinting every form and repainting every sign takes time and money, it said. The steelbands’ association replied that it was deeply disappointed.",
        2,
      ],
    ],
    timeline: [
      ["1951", "A steel orchestra from Trinidad plays in London."],
      ["July 2024", "The pan becomes the national instrument by law."],
      ["2025", "Parliament puts it on the coat of arms; the change is then delayed."],
    ],
    card: [
      "How does a flat lid learn to sing?",
      "It is hammered into a bowl, marked out in notes, heated and cooled, and then tuned with small blows. Each note has a little dome of its own.",
    ],
    quiz: {
      question: "Where did the steelpan come from?",
      right: "From people who had been forbidden to drum",
      wrong: ["From musicians at the American base on the island", "From West Africa, by way of the slave ships"],
      why: "Each ban led to a new instrument, from skin drums to bamboo and from bamboo to metal.",
    },
    prompts: [
      "What does your country’s coat of arms say about who drew it?",
      "What could you make music on in the room where you are?",
      "Does a symbol matter when there is no money for the bands?",
    ],
    sources: [
      article("Steelpan"),
      [
        "Guardian, Trinidad and Tobago: Pan Trinbago on the Coat of Arms (2025)",
        "https://www.guardian.co.tt/news/pan-trinbago-coat-of-arms-extension-goes-against-united-national-consensus-6.2.2477666.7ab0d08918",
      ],
    ],
    courses: ["CK-1", "ENT-300"],
  },
  {
    slug: "one-small-s-in-afrobeats",
    title: "One Small “s” in Afrobeats",
    dek: "At the Grammys of 2026 Africa’s pop had its own prize, and the man whose word it borrowed got his at last.",
    desks: ["arts-music", "diaspora", "economics"],
    place: "Lagos, Nigeria",
    year: 2026,
    lat: 6.45,
    lon: 3.39,
    iso: "NGA",
    picture: "Two Dance Floors",
    text: [
      [
        "Five songs for a continent",
        "The category is called Best African Music Performance, and it has one winner for fifty-four countries. On February 1, 2026 that was Tyla, of Johannesburg, with “Push 2 Start.” She had won the first one too, in 2024, and Tems of Lagos the one between, so that as of that night no man had taken it home. Among those who lost were four stars from Nigeria, where the sound that the world calls Afrobeats was made: Ayra Starr, and Burna Boy, Davido and Wizkid, each of whom has filled the O2 Arena in London.",
        1,
      ],
      [
        "Fela’s word",
        "On the eve of the show three of Fela Kuti’s children went up to accept a lifetime achievement award for their father, who had been dead for almost thirty years. He had invented Afrobeat, without the s: songs of twenty minutes and more, a horn section, a choir of his wives, and lyrics that got his house burned down by soldiers. Afrobeats, with an s, is a wide tent for three-minute pop from Lagos, Accra and London. It took his word, some of his chords and hardly any of his temper. There is a bloodline all the same: Burna Boy’s grandfather was Fela’s first manager.",
        2,
      ],
    ],
    timeline: [
      ["2024", "The Grammys introduce a prize for African music."],
      ["February 2026", "Tyla wins it for the second time."],
    ],
    card: [
      "Where was Tyla when her name was called in 2026?",
      "Still on the red carpet. So many reporters had questions that she missed her own prize.",
    ],
    quiz: {
      question: "What is the difference between Afrobeat and Afrobeats?",
      right: "One is Fela Kuti’s style, the other a name for modern pop",
      wrong: ["One is Nigerian, the other Ghanaian", "None; one is a spelling mistake"],
      why: "Fela’s long, political songs date from the 1970s. The plural came into use for dance music some thirty years later.",
    },
    prompts: [
      "Can one prize do justice to fifty-four countries?",
      "Does pop have to be angry to matter?",
      "Whose word do you use without knowing whose it was?",
    ],
    sources: [
      [
        "The Lagos Review: Tyla Wins; Fela Honored (2026)",
        "https://thelagosreview.ng/tyla-beats-davido-wizkid-burna-boy-to-grammy-win",
      ],
      article("Fela Kuti"),
    ],
    courses: ["CK-1", "ENT-300"],
  },
  {
    slug: "a-film-about-the-cousin-who-needs-money",
    title: "A Film about the Cousin Who Needs Money",
    dek: "Why did Nigerian families go to the movies at Christmas to laugh about relatives who ask for money?",
    desks: ["arts-music", "economics"],
    place: "Lagos, Nigeria",
    year: 2025,
    lat: 6.6,
    lon: 3.35,
    iso: "NGA",
    picture: "Boxing Day, Screen Four",
    text: [
      [
        "Black tax",
        "There is always somebody. A cousin has school fees to pay, an uncle a hospital bill, and you are the one with the job. Nigerians call it black tax, and in December 2025 Funke Akindele made a comedy of it. Behind the Scenes opened on the 12th. In its first weekend it took 200 million naira, on the day after Christmas 129 million more, which no Nigerian film had done in a day, and by early January it stood at 1.77 billion. Families went together, including, one supposes, the cousin. Akindele plays in it, produced it and directed it with a colleague, and it is not her first film to cross a billion.",
        1,
      ],
      [
        "What a billion is",
        "Written in naira it looks like Hollywood. Changed into dollars, 1.77 billion was about 1.2 million that winter. That is the riddle of Nollywood. It turns out films by the hundreds, many of them shot in a few weeks and seen on phones across Africa, and still a full house at home earns little, because there are few houses and tickets must be cheap. A hit therefore needs more than a good story. It needs a star who dances at screenings, a distributor with a calendar, and Christmas.",
        1,
      ],
    ],
    timeline: [
      ["1992", "Living in Bondage, sold on videotape, starts the boom."],
      ["December 12, 2025", "Behind the Scenes opens in cinemas."],
    ],
    card: [
      "How far did the film get in the end?",
      "Its distributor reported 2.7 billion naira in West Africa by the spring of 2026, and 159,000 pounds in Britain and Ireland, a record there for a Nigerian film.",
    ],
    quiz: {
      question: "Why does a Nigerian hit earn so little in dollars?",
      right: "There are few cinemas, and tickets are cheap",
      wrong: ["Most Nigerians would rather see American films", "The state takes the larger part of each ticket"],
      why: "The audience is huge, but most of it watches at home or on the phone.",
    },
    prompts: [
      "Who in your family is the bank?",
      "Is black tax a burden, a duty or an insurance?",
      "Which everyday subject has never been filmed?",
    ],
    sources: [
      [
        "Deeds Magazine: Nollywood’s Most Important Box Office Year (2026)",
        "https://www.deedsmag.com/stories/how-2025-became-nollywoods-most-important-box-office-year",
      ],
    ],
    courses: ["CK-1", "ENT-300"],
  },
  {
    slug: "play-it-slower",
    title: "Play It Slower",
    dek: "Amapiano began with house records that were played too slowly at parties in South African townships.",
    desks: ["arts-music", "diaspora"],
    place: "Pretoria, South Africa",
    year: 2019,
    lat: -25.75,
    lon: 28.19,
    iso: "ZAF",
    picture: "115 Beats a Minute",
    text: [
      [
        "Ten beats fewer",
        "Take a house record made for a hundred and twenty-five beats a minute. Play it at a hundred and fifteen. That, says Kabza De Small, is how it started. Township DJs did it at parties and on mixtapes, and they noticed that everything underneath changed: the bass got heavier, the gaps got wider, and people danced lower and longer. So some of them began to write new pieces for the slow speed instead of braking old ones. There was piano in them, hence the name. Both Pretoria and the townships of Johannesburg claim to have been first.",
        1,
      ],
      [
        "Where the log drum came from",
        "Then one producer, Mdu, was trying out sounds on his computer and came upon the log drum. It is no log and hardly a drum. It is a bass with a knock in front, round and wooden, and it can carry a melody while it hits you in the stomach. “I don’t know how he came up with the log drum,” Kabza has said; when he heard it, he ran with it. These were young men who tested each new program that came along, as others test sneakers. An old hand who was listening nodded. Kwaito, the music of the 1990s, had also begun with house records that were slowed down.",
        1,
      ],
    ],
    timeline: [
      ["2010s", "The slow sound spreads through the townships."],
      ["2024", "Tyla’s “Water,” with a log drum in it, wins a Grammy."],
    ],
    card: ["What does “amapiano” mean?", "“The pianos.” It is the word piano with a Zulu plural in front."],
    quiz: {
      question: "What was the first step toward amapiano?",
      right: "Playing house music at a lower speed",
      wrong: ["Putting a piano into gospel songs", "Mixing old kwaito songs with traditional log drums"],
      why: "The tempo came first. New songs, the piano and the log drum followed.",
    },
    prompts: [
      "Slow down a song you know. What do you hear that you had missed?",
      "Who owns a sound that was found in a menu?",
      "Which of your habits would get better at a lower speed?",
    ],
    sources: [
      [
        "Savanna News: Kabza De Small Explains How Amapiano Started",
        "https://savannanews.com/watch-kabza-de-small-explains-how-amapiano-music-started/",
      ],
    ],
    courses: ["CK-1", "ENT-300"],
  },
  {
    slug: "the-language-everybody-speaks-but-the-blackboard",
    title: "The Language Everybody Speaks but the Blackboard",
    dek: "Nearly all Haitians speak Kreyòl, yet for most of their history whoever went to school there was taught in French.",
    desks: ["diaspora", "language-culture", "caribbean"],
    place: "Port-au-Prince, Haiti",
    year: 1987,
    lat: 18.54,
    lon: -72.34,
    iso: "HTI",
    picture: "Chalk, Two Alphabets",
    text: [
      [
        "A language made in a hurry",
        "People from dozens of African nations were thrown together on the sugar estates of Saint-Domingue, under overseers who shouted in the French of sailors and peasants. They had no common tongue, and they needed one by Monday. Out of French words, worn down and put to new uses, and a grammar that owes much to West Africa, came Haitian Creole, or Kreyòl. Its verbs do not bend: manje is eat, ate and eaten, and a short word in front tells you when. That is no baby talk. English gave up most of its endings too, and nobody thinks the worse of it. No other language that grew out of French in this way has as many speakers.",
        1,
      ],
      [
        "Ask the child a question",
        "For a long time it was the language of everything but power. Laws, courts and lessons were in French, which only a small part of the country speaks well, so that millions of children learned to recite sentences that they did not understand. The constitution of 1987 made Kreyòl an official language beside French. It has had an agreed spelling since about the same time, and an academy since 2014. Schools have been slower, and many parents still pay for French, because it opens doors. So a child may still have to choose between the language that the teacher wants to hear and the one in which it could say that it has not understood.",
        1,
      ],
    ],
    timeline: [
      ["1979", "An official spelling is agreed."],
      ["1987", "Kreyòl becomes an official language of Haiti."],
    ],
    card: [
      "What does “Dèyè mòn gen mòn” mean?",
      "“Behind the mountains there are mountains.” Haitians say it when one problem has been solved.",
    ],
    quiz: {
      question: "What is Haitian Creole?",
      right: "A full language with a grammar of its own",
      wrong: ["French with many mistakes", "A dialect of French"],
      why: "Most of its words come from French. How they are put together does not.",
    },
    prompts: [
      "In which language do you count, pray and swear?",
      "Should a school teach in the language of home or of the job?",
      "Which rules of your own language would you drop?",
    ],
    sources: [article("Haitian Creole")],
    courses: ["CK-1", "RES-500"],
  },
];
