import type { Sitter } from './sitter';

/** Single sitters from the rest of Europe. */
export const europeanSitters: readonly Sitter[] = [
  {
    name: 'Clara Duval',
    age: 47,
    town: 'Nice',
    occupation: 'Translator',
    verificationLevel: 'enhanced',
    animals: ['cat', 'dog', 'small pet'],
    title: 'At home in four languages and with every cat',
    introduction:
      'I still write to most of the pets I’ve looked after. A few of them answer, through their owners.',
    motivation:
      'I translate other people’s books about other people’s lives. Now and then I like to live in one.',
    experience:
      'I’ve had cats since I could carry one. The last, Virgile, was deaf, and taught me to say things with my hands.',
    countries: ['France', 'Germany', 'United Kingdom'],
    references: [
      [
        'Anne-Laure',
        'house',
        'Clara has our keys, our alarm code and, we suspect, the greater part of our cat’s affection.',
      ],
    ],
    applicationTexts: [
      'Dear {owner}, I can work from anywhere, and on your dates I’d like it to be your kitchen. In which language should I speak to {pets}? I have four.',
      'Hello {owner}, I’m a translator, so I’m home, I’m quiet and I drink too much tea. It would be a pleasure to look after {pets}.',
    ],
  },
  {
    name: 'Stellan Berg',
    age: 64,
    town: 'Bergen',
    occupation: 'Retired ferry captain',
    verificationLevel: 'standard',
    animals: ['dog', 'cat', 'bird'],
    title: 'Calm in any weather',
    introduction:
      'Forty years at sea have taught me to check the locks twice. I cook simply, I don’t talk before coffee, and neither do cats.',
    motivation:
      'For forty years I went back and forth across the same fjord. I’d like to see what’s behind the houses.',
    experience:
      'The ferry had a dog, Bosun, who crossed 60,000 times. At home we had a parrot until my wife won the argument.',
    countries: ['Germany', 'United Kingdom', 'Sweden'],
    references: [
      [
        'Torunn',
        'employment',
        'Captain Berg was our senior master. In forty years he was late four times, and each time it was the fjord.',
      ],
    ],
    applicationTexts: [
      'Good day {owner}. Retired captain, sixty-four, own slippers. I would keep regular hours with {pets} and write a short log for you each evening.',
      'Hello {owner}, I can be there on the day before you leave, so that we do the round of the house together. Then you can cast off, and I’ll manage with {pets}.',
    ],
  },
  {
    name: 'Felix Hartmann',
    age: 36,
    town: 'Berlin',
    occupation: 'Photographer',
    verificationLevel: 'basic',
    animals: ['cat', 'reptile'],
    title: 'You will get the best pictures of your pet',
    introduction:
      'Mostly I photograph buildings. They don’t purr. I’m an orderly person with a lot of black clothes, so I notice cat hair and don’t mind it.',
    motivation:
      'A new town, a window with good light, and a model who is paid in tuna. I can’t think of a better week.',
    experience: 'A leopard gecko for ten years and my ex’s two cats, of whom I have visiting rights.',
    countries: ['Belgium', 'Switzerland', 'Spain'],
    references: [
      [
        'Katrin',
        'landlord',
        'The flat was whiter when he left it than when he moved in. He had painted it. Twice.',
      ],
    ],
    applicationTexts: [
      'Hi {owner}, your pictures are nice, but I think that {pets} could look even better at about seven in the evening. I’d like to prove it. Free on all days.',
      'Hello {owner}. Which window gets the morning sun? That’s where {pets} would find me.',
    ],
  },
  {
    name: 'Odette Blanc',
    age: 58,
    town: 'Annecy',
    occupation: 'Mountain guide',
    verificationLevel: 'enhanced',
    animals: ['dog', 'cat', 'horse'],
    title: 'Your dog will sleep very well',
    introduction:
      'We begin with a short walk. My short walks are long. In the evening I read and I’m asleep by nine.',
    motivation: 'My clients talk the whole way up. Dogs don’t.',
    experience:
      'Two avalanche dogs, Piste and Corde, both retired with medals. A mule carried the tents until 2015 and I looked after her feet.',
    countries: ['New Zealand', 'Spain', 'Italy'],
    references: [
      [
        'Gérard',
        'employment',
        'I’ve been on a rope with Odette for twenty years. There’s no better reference in our trade.',
      ],
    ],
    applicationTexts: [
      'Hello {owner}. No groups on your dates, the guide has a holiday. I’d like to spend it with {pets}, a pile of books and whatever hills you have.',
      'Dear {owner}, I get up at five and that is not negotiable. Would it suit {pets}? I’ll be very quiet with the kettle.',
    ],
  },
  {
    name: 'Amara Diallo',
    age: 37,
    town: 'Paris',
    occupation: 'Jazz singer',
    verificationLevel: 'basic',
    animals: ['cat', 'bird'],
    title: 'Sings to plants and parrots',
    introduction:
      'I travel light and stay gladly. I sing at night in other places, and in your kitchen only if I’m asked.',
    motivation:
      'On tour you wake up in hotels and don’t know the town. With a cat on your chest you know exactly where you are.',
    experience:
      'My grandmother in Dakar kept weaver birds and I cleaned the aviary every morning before school. Cats since I’ve had my own door.',
    countries: ['France', 'United States', 'United Kingdom'],
    references: [
      [
        'Benoît',
        'employment',
        'Amara has sung at my club on Thursdays for eight years. First in, last out, and she waters the palm.',
      ],
    ],
    applicationTexts: [
      'Hello {owner}, I’ve a gap between two tours and it has the shape of your dates. I’d hum to {pets} and keep the rest for the bathroom.',
      'Hi {owner}! What music would {pets} like? I can do anything but marches.',
    ],
  },
  {
    name: 'Tobias Kern',
    age: 43,
    town: 'Vienna',
    occupation: 'Watchmaker',
    verificationLevel: 'standard',
    animals: ['cat', 'dog', 'fish'],
    title: 'Meals on time, to the second',
    introduction:
      'Routine is comfort, for pets as for people. I’m a calm person with very small screwdrivers.',
    motivation: 'All day I look at something the size of a lentil. It’s good to look at a dog.',
    experience:
      'Three tanks of killifish, and my father’s old terrier, who had seven tablets a day at four different times. We didn’t miss one.',
    countries: ['Germany', 'Switzerland', 'Czechia'],
    references: [
      ['Elfriede', 'character', 'He winds the church clock for us and hasn’t sent a bill since 2009.'],
    ],
    applicationTexts: [
      'Dear {owner}, could you send me the feeding times for {pets}? If it says “about six” I’ll take it as 6.00. The dates are free in my calendar.',
      'Good morning {owner}. I’d arrive on the 10.14. If there is a clock in the house that has stopped, I would enjoy that too, after {pets} of course.',
    ],
  },
  {
    name: 'Ignacio Lugo',
    age: 32,
    town: 'Barcelona',
    occupation: 'Marine biologist',
    verificationLevel: 'standard',
    animals: ['fish', 'cat', 'dog'],
    title: 'Knows what your fish is thinking',
    introduction:
      'Mostly it is thinking of dinner. I’m finishing a thesis on sea grass, so I sit still for long periods and then suddenly need a walk.',
    motivation:
      'The research boat goes out for three weeks and then I’m on land for six, with no idea what to do with my hands.',
    experience:
      'Four years in charge of the aquarium hall at the institute, 90 tanks. Our family dog, Calamar, is fourteen and deaf and the love of my life.',
    countries: ['Argentina', 'Portugal', 'Thailand'],
    references: [
      ['Dr Ferrer', 'employment', 'In four years under Ignacio we lost a single pump and no fish at all.'],
    ],
    applicationTexts: [
      'Hola {owner}! I’m on land until the end of your dates and I’d love to spend the time with {pets}. Is there water nearby? Any water.',
      'Hello {owner}, I’ve a chapter to write and I’d like {pets} to supervise. It’s about sea grass. Sleeping through it is allowed.',
    ],
  },
  {
    name: 'Lena Fischer',
    age: 46,
    town: 'Hamburg',
    occupation: 'Radio producer',
    verificationLevel: 'standard',
    animals: ['cat', 'small pet'],
    title: 'A calm voice in the house',
    introduction:
      'Your cat may already know me from the breakfast show. I get up at three for it, so on my free days I’m in bed at eight with whoever’s there.',
    motivation:
      'I talk to 200,000 people before breakfast and come home to nobody. That’s the long and short of it.',
    experience:
      'Chinchillas for nine years, which are awake at the same hours as I am. Since then the cats of everybody at the station.',
    countries: ['Germany', 'Netherlands', 'Norway'],
    references: [
      [
        'Holger',
        'employment',
        'Lena has never once missed the six o’clock news. I have, and she covered for me.',
      ],
    ],
    applicationTexts: [
      'Good morning {owner}, or good night, I’m never sure. The show’s on its break on your dates. I’d love to keep {pets} company and speak softly.',
      'Hello {owner}! I’m used to getting up at three, so nothing that {pets} might do at five will upset me.',
    ],
  },
  {
    name: 'Paloma Rivas',
    age: 53,
    town: 'Granada',
    occupation: 'Flamenco teacher',
    verificationLevel: 'standard',
    animals: ['cat', 'dog', 'bird'],
    title: 'Light feet, warm heart',
    introduction:
      'I promise to dance only when the neighbours are out. I’m tidy, I eat late, and I’ve never broken a glass, except on purpose.',
    motivation:
      'After a term of twenty girls in heeled shoes, I long for somebody who goes about on soft paws.',
    experience:
      'Goldfinches, canaries and my mother’s poodle; now two cats who belong to the school and sleep on the castanets.',
    countries: ['Portugal', 'France', 'Spain'],
    references: [
      [
        'Inmaculada',
        'house',
        'She had our house at Easter, when half of Granada wants it, and left it as if nobody had been.',
      ],
    ],
    applicationTexts: [
      'Dear {owner}, no classes on your dates and my feet need a holiday. I’d bring soft shoes. Would {pets} like to eat early or the Spanish way?',
      'Hello {owner}! I read the part about {pets} aloud to my sister and she said “Go”. So here I am, asking.',
    ],
  },
  {
    name: 'Saskia Vermeer',
    age: 29,
    town: 'Utrecht',
    occupation: 'Paper conservator',
    verificationLevel: 'standard',
    animals: ['cat', 'small pet', 'bird'],
    title: 'Handles everything with care',
    introduction:
      'I repair old maps. Your vase will be fine. I’m not allowed coffee at work, so please have some in the house.',
    motivation: 'The places on my maps are four hundred years old and I’d like to see how they turned out.',
    experience:
      'Rabbits, budgies, and one museum cat who may only enter the building on a contract. I wrote the contract.',
    countries: ['United Kingdom', 'Belgium', 'Italy'],
    references: [
      [
        'Prof. Mulder',
        'employment',
        'I have seen Saskia hold her breath for a full minute over a torn Mercator. Nothing will fall off your shelves.',
      ],
    ],
    applicationTexts: [
      'Hi {owner}, I have steady hands and some leave to take. Is there anything that {pets} shouldn’t sit on? I’d see to it, gently.',
      'Dear {owner}, your street is on a map that I’m mending, only it was a ditch then. I’d love to come and see it, and to look after {pets}.',
    ],
  },
  {
    name: 'Henrik Aalto',
    age: 61,
    town: 'Gothenburg',
    occupation: 'Retired cook',
    verificationLevel: 'standard',
    animals: ['dog', 'cat'],
    title: 'Soup on the stove, dog at my feet',
    introduction:
      'The house will smell good when you come back. I was thirty years in ships’ galleys and I clean as I go.',
    motivation:
      'My wife says that I still cook for forty. In a strange house I cook for one and a dog, and it does me good.',
    experience:
      'Two Finnish spitzes and a ship’s cat, all fed by hand, which was a mistake. I weigh things now.',
    countries: ['Sweden', 'United Kingdom', 'Denmark'],
    references: [
      [
        'Maj-Britt',
        'character',
        'He cooks for the whole house on Thursdays. Nobody asked him to and nobody would dare to stop him.',
      ],
    ],
    applicationTexts: [
      'Hello {owner}. A cook, retired, clean hands. I would keep to the food that you leave for {pets} and not improve it, however much I was begged.',
      'Good day {owner}, I’m free then, I’m quiet, and there’d be soup in your freezer. What mustn’t {pets} have? Give me the whole list.',
    ],
  },
  {
    name: 'Chiara Neri',
    age: 40,
    town: 'Lecce',
    occupation: 'Picture restorer',
    verificationLevel: 'enhanced',
    animals: ['cat', 'poultry', 'dog'],
    title: 'Patience is my trade',
    introduction:
      'If your cat needs three days to come out, I have four. I work with cotton buds and I’m in no hurry with anybody.',
    motivation: 'I’m alone with saints all week. They have beautiful faces and no conversation.',
    experience:
      'Five hens in the cloister where I have my workshop, and Vernice, a stray who moved in on the first day and inspects the pictures.',
    countries: ['Italy', 'Greece', 'France'],
    references: [
      [
        'Don Aldo',
        'employment',
        'Our altarpiece took her two years, and she swept the chapel every evening. The hens were a surprise to the bishop.',
      ],
    ],
    applicationTexts: [
      'Dear {owner}, I don’t approach animals, I let them do it. So for the first days you may get pictures of {pets} from rather far away. I’m free on your dates.',
      'Hello {owner}, I finish a Madonna the week before and need to look at something that moves. {pets} would be perfect.',
    ],
  },
  {
    name: 'Agnieszka Wolska',
    age: 45,
    town: 'Prague',
    occupation: 'Violin teacher',
    verificationLevel: 'standard',
    animals: ['cat', 'bird'],
    title: 'Practises softly',
    introduction:
      'The parrot learnt the scales before my pupils did. He was my mother’s; I’m used to company that interrupts.',
    motivation:
      'My pupils have holidays and so, unfortunately, has my income. Sitting lets me travel and still practise every day.',
    experience: 'An African grey for eleven years. Cats on and off, they choose me in stairwells.',
    countries: ['Czechia', 'Austria', 'Poland'],
    references: [
      [
        'Ludmila',
        'landlord',
        'She has taught beginners above my head for nine years and I’ve renewed the lease each time. Think about that.',
      ],
    ],
    applicationTexts: [
      'Dear {owner}, I practise for an hour a day, with a mute if {pets} would prefer it. Otherwise you’d hardly know that I was there.',
      'Hello {owner}. My last lesson is on the day before your dates begin. I could take the night train and be there for the first breakfast with {pets}.',
    ],
  },
  {
    name: 'Luca Steiner',
    age: 25,
    town: 'Lucerne',
    occupation: 'Climbing instructor',
    verificationLevel: 'basic',
    animals: ['dog'],
    title: 'Wanted: climbing partner, four legs preferred',
    introduction:
      'I need somebody to be outdoors with who doesn’t check their phone. I’m twenty-five, I go to bed early, my mother would vouch for me.',
    motivation: 'I live in a van. It’s great, but a dog in a van isn’t fair and a shower is nice.',
    experience:
      'The hut where I work has a Bernese, Bärli, and he’s been my responsibility for four seasons. He’s carried me home, too.',
    countries: ['United States', 'France', 'Norway'],
    references: [
      ['Vreni', 'employment', 'I run the hut. He’s the only one whom Bärli listens to, me included.'],
    ],
    applicationTexts: [
      'Hey {owner}! Would {pets} like to see a mountain? I can also do flat, I’m told it’s quite popular. Free on every day of it.',
      'Hi {owner}, I’d park the van round the corner, have a very long shower, and then {pets} would have my full attention.',
    ],
  },
];
