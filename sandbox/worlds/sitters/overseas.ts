import type { Sitter } from './sitter';

/** Single sitters from all other countries. */
export const overseasSitters: readonly Sitter[] = [
  {
    name: 'Cora Lindgren',
    age: 28,
    town: 'New York City',
    occupation: 'Cellist',
    verificationLevel: 'standard',
    animals: ['cat', 'dog'],
    title: 'Comes with a cello, leaves no crumbs',
    introduction:
      'I sub in the pit on Broadway, so I’m home all day and out for three hours at night. I’m tidy, because a cello takes up half of any room.',
    motivation: 'My neighbours have been very patient. I thought that I’d spread it around.',
    experience:
      'I walked dogs all through music school, up to five at a time, which is also chamber music. My old cat Fermata liked long rests.',
    countries: ['United States', 'Sweden'],
    references: [
      [
        'Professor Adler',
        'character',
        'Cora is never early and never late. She is on the beat, and I’d trust her with my own beagle. I have.',
      ],
    ],
    applicationTexts: [
      'Hi {owner}! No shows on your dates, just me and a cello. I’d practise when {pets} would be up anyway.',
      'Hello {owner}, I’d love to meet {pets} beforehand. You’ll know me at the door, I’m the one with the very large case.',
    ],
  },
  {
    name: 'Desmond Pratt',
    age: 61,
    town: 'New York City',
    occupation: 'Retired postman',
    verificationLevel: 'enhanced',
    animals: ['dog', 'cat', 'bird'],
    title: 'Thirty years on foot, and still likes dogs',
    introduction:
      'I carried the mail in Brooklyn for thirty years and got bitten twice, both times my own fault. I like a porch, a radio and a reason to get up.',
    motivation:
      'You walk nine miles a day for thirty years and then they give you a clock. I’d rather have a dog to go round with.',
    experience:
      'I knew four hundred dogs by name. My late wife bred canaries, so I know about drafts and moults and singing to them.',
    countries: ['United States', 'Canada'],
    references: [
      [
        'Loretta',
        'house',
        'He kept our spare key for twenty-two years. When the pipes went, he’d shut off the water before I’d found my shoes.',
      ],
    ],
    applicationTexts: [
      'Good morning {owner}. Retired mailman, good knees, no smoke. I’d take {pets} seriously and the rest of the day easy.',
      'Hello {owner}, if you tell me what time {pets} would expect breakfast, then that’s when it’ll come. Rain, snow, you know the rest.',
    ],
  },
  {
    name: 'Silas Greene',
    age: 39,
    town: 'Portland',
    occupation: 'Carpenter',
    verificationLevel: 'standard',
    animals: ['dog', 'cat', 'poultry'],
    title: 'Fixes the squeaking door while you are away',
    introduction:
      'Only if you want me to. Some doors should squeak. I carry one toolbox and keep it shut when there are cats.',
    motivation: 'I build kitchens and never get to cook in them.',
    experience:
      'I’ve built eleven henhouses and slept in one. My dog Plank went everywhere with me until last year.',
    countries: ['United States', 'Canada', 'Japan'],
    references: [
      [
        'Renata',
        'employment',
        'He did our stairs. He swept up every night, and the cat has sat on the third step ever since.',
      ],
    ],
    applicationTexts: [
      'Hi {owner}, I’m between two kitchens on your dates. Happy to look after {pets}, and to leave everything exactly as wonky as it is.',
      'Hey {owner}. Is there a workbench? No matter if not. I’d be around for {pets} all day and I don’t play loud music.',
    ],
  },
  {
    name: 'Willa Pruitt',
    age: 49,
    town: 'Asheville',
    occupation: 'Quilter',
    verificationLevel: 'enhanced',
    animals: ['dog', 'cat', 'horse', 'farm animal'],
    title: 'Slow mornings, warm blankets',
    introduction:
      'I was raised on a farm and never quite left. I’ll bring my piecing and sit where your animals want me to sit.',
    motivation: 'My quilts go all over the country and I hadn’t been further than Knoxville.',
    experience:
      'Cows, sheep, two mules and a one-horned goat by the time I was twelve. I can bottle-feed, halter-break and pull a thorn.',
    countries: ['United States', 'Mexico'],
    references: [
      ['Pastor Gaines', 'character', 'If Willa says that she’ll come by, she comes by, and there’s pie.'],
    ],
    applicationTexts: [
      'Hello {owner}, I could drive over the day before and learn the ropes while you pack. {pets} would have a lap to sit on, or next to, whatever the size.',
      'Dear {owner}, I’ve got binding to do and all the time in the world to do it. It’d be a joy to sit with {pets}.',
    ],
  },
  {
    name: 'Dexter Lowe',
    age: 34,
    town: 'Austin',
    occupation: 'Sound engineer',
    verificationLevel: 'basic',
    animals: ['dog', 'reptile'],
    title: 'Good ears for strange noises',
    introduction:
      'Boiler, fridge or gecko: I will know which one it was. I work nights at concerts, so when I’m off I want it quiet.',
    motivation: 'I collect sounds. Every house has a few that nobody who lives there can hear any more.',
    experience:
      'Ball python, two geckos, and a beagle with a voice like a freight train. I know my way round a heat mat and a thermostat.',
    countries: ['United States', 'Costa Rica'],
    references: [
      [
        'Tammy',
        'employment',
        'Ten years of load-outs at 3 a.m. and I’ve never heard him raise his voice. He says that it’s bad for the room.',
      ],
    ],
    applicationTexts: [
      'Hey {owner}, no gigs on your dates. What does it sound like when {pets} would rather be left alone? I like to know that going in.',
      'Hi {owner}! I’m the guy who’ll call you about a noise and already know what it is. I’d love to hang out with {pets}.',
    ],
  },
  {
    name: 'Yuki Tanabe',
    age: 30,
    town: 'Kyoto',
    occupation: 'Botanist',
    verificationLevel: 'standard',
    animals: ['cat', 'fish', 'bird'],
    title: 'Plants thrive, cats approve',
    introduction:
      'I will know what your fern wants. I’m quiet and I like lists, and yours can be as long as you wish.',
    motivation: 'I’m writing a small book about plants on windowsills. For that I need windowsills.',
    experience:
      'White-eyes and a cat in the same house for eight years, with a door between them. Medaka in a bowl on the balcony.',
    countries: ['Japan', 'Thailand', 'Portugal'],
    references: [
      [
        'Mrs Okada',
        'landlord',
        'My camellia flowered for the first time after she moved in. I lowered the rent.',
      ],
    ],
    applicationTexts: [
      'Dear {owner}, I’m free on these dates. Could you send me the names of {pets} and of the house plants? I’d like to learn them all before I come.',
      'Hello {owner}, I would be at home with {pets} in the mornings and evenings, and in your garden in between, if there is one.',
    ],
  },
  {
    name: 'Tui Parata',
    age: 33,
    town: 'Wellington',
    occupation: 'Boat builder',
    verificationLevel: 'enhanced',
    animals: ['dog', 'cat', 'farm animal'],
    title: 'Handy around house and harbour',
    introduction:
      'If it floats, barks or leaks, I can help. I’m up with the light and I’ll have a go at most things.',
    motivation: 'A boat takes me a year, and when she’s launched I need to get out of the shed for a bit.',
    experience:
      'My whānau run sheep out past Masterton, so there’s been a dog under my feet since I could stand. Shed cat, Rivet, five years.',
    countries: ['Australia', 'Norway', 'Canada'],
    references: [
      ['Hemi', 'employment', 'She built my boat. It’s dry inside. What else do you want to know?'],
    ],
    applicationTexts: [
      'Kia ora {owner}! I’ve just launched a boat and I’ve got nothing to sand. I’d love to look after {pets}. Anything in the house that drips?',
      'Hi {owner}, Tui here. I’d get there on the morning ferry, have a cuppa with you, and take over {pets} from there.',
    ],
  },
];
