/*
 * Holds a fixed list of pet-sitter profiles in which two adults apply together, as plain data with
 * no logic of its own. Each record describes one lead person at the top level and the other adult
 * under `partner`, while the prose fields speak for both of them. The application texts are
 * templates rather than finished messages: they carry the markers `{owner}` and `{pets}` as
 * literal text, since ordinary quoted strings do no substitution. The import is type-only, so it
 * checks the shape of the records at compile time and leaves no dependency on the sitter module at
 * run time.
 */
import type { Sitter } from './sitter';

/**
 * Facts are repeated in prose, so edit them together: the Melbourne couple's child is six in the
 * introduction and an application text, which fits `'4-7 years'`; the Montréal child is eight,
 * hence `'8-12 years'`. Couples without children omit the field. Every application text contains
 * `{pets}`, but one has no `{owner}`. Where `{pets}` is the subject, the verb is a modal such as
 * "would" or "could", so the sentence reads correctly for one animal or several; "is" or "has"
 * would break that. Apostrophes are typographic because a straight one would end the single-quoted
 * string. `readonly` blocks changes to the array at compile time only.
 */
export const couples: readonly Sitter[] = [
  {
    name: 'Nora Lindqvist',
    age: 34,
    partner: { firstName: 'Emil', age: 37, occupation: 'Cartoonist' },
    town: 'Gothenburg',
    occupation: 'Illustrator',
    verificationLevel: 'enhanced',
    animals: ['dog', 'cat', 'horse'],
    title: 'Two sketchbooks, endless patience for old dogs',
    introduction:
      'We draw for a living, so we can do it next to your cat. Nora does the children’s books and Emil the rude ones. We’re early to bed and we don’t use your good pans.',
    motivation:
      'Our own dog, Pelle, died two years ago and we aren’t ready for another. We are very ready for yours.',
    experience:
      'Pelle lived to be sixteen, so we know about ramps, tablets and getting up at night. Nora grew up with two Icelandic ponies and still smells of them, says Emil.',
    countries: ['Sweden', 'United Kingdom', 'Australia'],
    references: [
      [
        'Birgitta',
        'house',
        'They’ve had our place on Orust three summers running. The last time I found a drawing of the cat on every jam jar.',
      ],
    ],
    applicationTexts: [
      'Hello {owner}! We’re Nora and Emil, we draw, and we can already see {pets} on paper. Your dates suit us to the day. Shall we call at the weekend so that you can see what we look like?',
      'Dear {owner}, we have a deadline that week and can think of nowhere better to meet it. We’d work at your kitchen table and get up for {pets} whenever we’re asked.',
    ],
  },
  {
    name: 'Hanna Weiss',
    age: 41,
    partner: { firstName: 'Jonas', age: 43, occupation: 'Piano teacher' },
    town: 'Freiburg',
    occupation: 'Language teacher',
    verificationLevel: 'standard',
    animals: ['dog', 'cat', 'poultry'],
    title: 'We teach online, so your house is our classroom',
    introduction:
      'We leave homes cleaner than we find them, and animals happier. Hanna teaches German over the internet, Jonas teaches piano wherever there is one.',
    motivation:
      'From our flat we see a car park. It’s a nice car park, but we’d like to see other things, and we miss having hens.',
    experience:
      'Six hens and a very old tomcat until we moved into town. Since then we’ve looked after our friends’ animals every holiday, and they keep asking, which we take as a good sign.',
    countries: ['Italy', 'United Kingdom', 'Denmark'],
    references: [
      [
        'Ulrike',
        'landlord',
        'Tenants for nine years. The rent came on the first and the stairs were swept on Saturdays, also when it wasn’t their turn.',
      ],
    ],
    applicationTexts: [
      'Hello {owner}, our lessons are over by three each day, so {pets} would have us for the whole afternoon. Is the wifi good enough for a video call? That’s honestly our only question.',
      'Dear {owner}, Jonas has read your page out to me twice. He’d like to know what {pets} would do on a perfect Sunday, and we’d both like to know if we may come.',
    ],
  },
  {
    name: 'Beatrix Stone',
    age: 38,
    partner: { firstName: 'Olive', age: 36, occupation: 'Cook' },
    town: 'Edinburgh',
    occupation: 'Gardener',
    verificationLevel: 'enhanced',
    animals: ['dog', 'cat', 'poultry', 'farm animal'],
    title: 'Your tomatoes are in good hands',
    introduction:
      'One of us plants things, the other one cooks them. If you’ve a vegetable bed that worries you when you’re away, we are your people.',
    motivation:
      'We work in other people’s gardens all week and go home to a window box. When we sit, we get a garden and an animal in it.',
    experience:
      'Bea helped on a goat farm in Fife for four years and can trim hooves. Olive had never touched a goat and now has a favourite. We’ve both been butted and bear no grudge.',
    countries: ['United Kingdom', 'Austria', 'Ireland'],
    references: [
      [
        'Fiona',
        'employment',
        'Beatrix has run our walled garden since 2018. She turns up in all weathers and I’ve never had to say a thing twice.',
      ],
    ],
    applicationTexts: [
      'Hi {owner}, could you tell us what is growing at the moment? Olive plans the menus by it. We’d be there by noon on the first day, and {pets} would come before the beans, I promise.',
      'Hello! We’re free then and would bring our own wellies. Would {pets} mind a bit of singing in the kitchen? There’s usually some.',
    ],
  },
  {
    name: 'Rosalind Pike',
    age: 65,
    partner: { firstName: 'Arthur', age: 68, occupation: 'Retired surveyor' },
    town: 'York',
    occupation: 'Retired librarian',
    verificationLevel: 'enhanced',
    animals: ['dog', 'cat', 'poultry', 'horse'],
    title: 'Early risers with time for long walks',
    introduction:
      'We are retired, careful and rather good at jigsaws. Arthur can’t pass a dripping tap, so do say if you’d rather he did.',
    motivation:
      'Our children live in three countries and have no spare rooms between them. And it does us good to be needed at seven in the morning.',
    experience:
      'We had Labradors for forty years, one after the other, and a mare called Bracken who saw the girls through school. Hens too, until the fox.',
    countries: ['United Kingdom', 'France', 'New Zealand'],
    references: [
      [
        'Margaret',
        'character',
        'I have known the Pikes since our sons were in the same football team. They return things, which is rarer than you’d think.',
      ],
    ],
    applicationTexts: [
      'Dear {owner}, we should very much like to look after {pets}. We are both up by six, neither of us smokes, and Arthur would like it mentioned that he can bleed a radiator.',
      'Good morning {owner}. We were going to be nearby in any case, to see an old colleague of Rosalind’s, and would far rather stay with {pets} than in a hotel. We can come a day early if it helps you to pack in peace.',
    ],
  },
  {
    name: 'Lorenzo Gatti',
    age: 33,
    partner: { firstName: 'Mia', age: 31, occupation: 'Waitress' },
    town: 'Florence',
    occupation: 'Chef',
    verificationLevel: 'standard',
    animals: ['dog', 'cat'],
    title: 'We cook, your dog hopes',
    introduction:
      'Good food, clean kitchen, happy animals, in that order or any other. We have eleven weeks a year when the restaurant is shut.',
    motivation:
      'Hotels have no kitchen. Also we live on a fourth floor above a nightclub, so your quiet is worth more to us than you know.',
    experience:
      'The restaurant has a cat, Pepe, who is officially not there and whom we feed. Mia had a setter for twelve years and walks like it.',
    countries: ['France', 'Spain', 'Portugal'],
    references: [
      [
        'Giulia',
        'employment',
        'Lorenzo runs the kitchen and Mia the room, and in six years neither has thrown anything. Reliable to the minute.',
      ],
    ],
    applicationTexts: [
      'Ciao {owner}! Lorenzo and Mia here. We’d cook for ourselves, boil a little something plain for {pets} if you allow it, and leave your freezer fuller than it was.',
      'Hello {owner}, the restaurant shuts exactly on your dates, so it must be fate. When should {pets} have dinner? We’ll have ours afterwards.',
    ],
  },
  {
    name: 'Bjarne Holt',
    age: 55,
    partner: { firstName: 'Liv', age: 52, occupation: 'Textile restorer' },
    town: 'Aarhus',
    occupation: 'Architect',
    verificationLevel: 'standard',
    animals: ['dog', 'cat'],
    title: 'Respectful guests of good houses',
    introduction:
      'We treat a house as the work of somebody we like. Shoes off, lamps where you left them, and a note of anything that leaks.',
    motivation:
      'You only understand a house once you’ve made breakfast in it for a week. That was Bjarne’s reason and the dogs were Liv’s. By now we’ve swapped.',
    experience:
      'Two wire-haired dachshunds, Alvar and Aino, for fourteen years. At present we share a cat with the whole stairwell.',
    countries: ['Denmark', 'Japan', 'Norway'],
    references: [
      [
        'Søren',
        'house',
        'They had our summer house for a month. I got it back with a drawing of where the damp comes from.',
      ],
    ],
    applicationTexts: [
      'Dear {owner}, what year is your house? We ask because we would love to stay in it, and above all to look after {pets}. We are both free on all of your dates.',
      'Hello {owner}. Liv would do the mornings, Bjarne the evenings, and {pets} could tell us what we forgot.',
    ],
  },
  {
    name: 'Georgia Watts',
    age: 35,
    partner: { firstName: 'Ned', age: 36, occupation: 'Baker' },
    children: ['4-7 years'],
    town: 'Melbourne',
    occupation: 'Nurse',
    verificationLevel: 'enhanced',
    animals: ['dog', 'cat', 'bird', 'poultry'],
    title: 'A nurse, a baker and a girl who loves dogs',
    introduction:
      'You come home to fresh bread and a brushed dog. There are three of us: our daughter Billie is six, and gentler with animals than most grown-ups.',
    motivation:
      'We’re taking Billie to see a bit of the world before school gets serious. She’d like a dog at every stop, so that’s how we plan it.',
    experience:
      'Georgia can do injections, drips and dressings, on people, but it carries over. Ned kept budgies and hens. We leave feeding times to Billie, who has a chart and sticks to it.',
    countries: ['Portugal', 'Mexico', 'United Kingdom'],
    references: [
      [
        'Trish',
        'house',
        'Lived in our house for two months when theirs was flooded. The dog cried when they moved out and so did I.',
      ],
    ],
    applicationTexts: [
      'Hi {owner}, we’re three, one of us is six, and she has asked to be in charge of {pets}. She’d have two assistants. May we come?',
      'G’day {owner}! Ned’s on holiday from the bakery, which means he’ll bake. I do feeds and any medicine, Billie does brushing. Would {pets} put up with that?',
    ],
  },
  {
    name: 'Ewan McRae',
    age: 30,
    partner: { firstName: 'Isla', age: 29, occupation: 'Map maker' },
    town: 'Edinburgh',
    occupation: 'Park ranger',
    verificationLevel: 'enhanced',
    animals: ['dog', 'cat', 'farm animal', 'horse'],
    title: 'Home by dusk, boots by the door',
    introduction:
      'We can tell your dog from a red deer at three hundred metres. Between us we’ve been lost only once, and Isla says that it was the map’s fault.',
    motivation:
      'We’re saving for a bit of land of our own. Until then we look after other people’s and learn how they do it.',
    experience:
      'We help with the lambing every year at Ewan’s folks’ in Glen Lyon, where there are two collies and a fat pony as well. Isla came to animals late and reads up on every one of them.',
    countries: ['United Kingdom', 'Norway', 'New Zealand'],
    references: [
      [
        'Alasdair',
        'employment',
        'Ewan finds people’s dogs for a living, among other duties. He has yet to lose one.',
      ],
    ],
    applicationTexts: [
      'Hello {owner}, we’re up early and home before dark, and one of us would be about for {pets} all day. Who’s afraid of thunder? We always ask that first.',
      'Hi {owner}! Isla has found your road on a map of 1897 and is very excited. Ewan is more excited about {pets}. We’re both free for all of it.',
    ],
  },
  {
    name: 'Minh Tran',
    age: 36,
    partner: { firstName: 'Julie', age: 38, occupation: 'Translator' },
    children: ['8-12 years'],
    town: 'Montréal',
    occupation: 'Designer',
    verificationLevel: 'standard',
    animals: ['dog', 'cat', 'fish'],
    title: 'Neat, friendly and never late',
    introduction:
      'We send one picture a day, two if something cute happened. Our son Louis is eight and has rules about cleaning tanks.',
    motivation:
      'Louis wants a dog. Our landlord doesn’t. This is the compromise, and it’s turned out better than either.',
    experience:
      'We have a 200-litre aquarium that has never crashed, and we walk half the dogs on our street when it rains.',
    countries: ['Canada', 'United States', 'France'],
    references: [
      [
        'Sylvain',
        'landlord',
        'I said no to a dog and they still bring me soup. Quiet, tidy, eight years now.',
      ],
    ],
    applicationTexts: [
      'Hello {owner}, we are Minh, Julie and Louis (8). He has written you a list of eleven questions. We have cut it down to one: what would {pets} like for breakfast?',
      'Hi {owner}, we can be with you by ten on the first day, all three of us washed. Pictures of {pets} every evening at seven, your time. May we come?',
    ],
  },
  {
    name: 'Ingrid Solberg',
    age: 50,
    partner: { firstName: 'Nils', age: 53, occupation: 'Electrician' },
    town: 'Bergen',
    occupation: 'Marine engineer',
    verificationLevel: 'standard',
    animals: ['dog', 'cat', 'bird'],
    title: 'Practical people with soft voices',
    introduction:
      'We read the whole welcome guide. Twice. If something hums that didn’t hum before, we’ll hear it.',
    motivation:
      'Ingrid works four weeks on and four weeks off. In the weeks off we start mending things that aren’t broken, so it’s better if we travel.',
    experience:
      'We nursed our neighbour’s cat through kidney trouble for three years, with fluids under the skin every second day. He was an excellent patient.',
    countries: ['New Zealand', 'Norway', 'Ireland'],
    references: [
      [
        'Kjersti',
        'house',
        'They switched off the water when the pipe froze, mopped up, rang me, and apologised for ringing.',
      ],
    ],
    applicationTexts: [
      'Dear {owner}, we have read your page and made a small table of who eats what. Could you check it for us? If the table suits {pets}, the dates suit us.',
      'Hello {owner}, Ingrid and Nils, from Bergen. No weather will surprise us. We’d like to keep {pets} company and fix nothing unless you ask.',
    ],
  },
  {
    name: 'Julien Carrel',
    age: 34,
    partner: { firstName: 'Manon', age: 33, occupation: 'Pastry cook' },
    town: 'Paris',
    occupation: 'Train driver',
    verificationLevel: 'enhanced',
    animals: ['dog', 'cat'],
    title: 'On time, and there will be a tart',
    introduction:
      'Julien drives the night train to Briançon and Manon makes pastry, so one of us is always awake. It suits cats very well.',
    motivation:
      'We live in twenty-two square metres. We love each other and we’d love a second room now and then.',
    experience:
      'Manon’s parents breed spaniels in the Auvergne, so we spend Christmas under five dogs. Julien learnt on a cat who hated men, and she came round in the end.',
    countries: ['France', 'Belgium', 'United Kingdom'],
    references: [
      [
        'Sabine',
        'landlord',
        'They’ve never been late with anything. The landing smells of butter, which the whole house has agreed to bear.',
      ],
    ],
    applicationTexts: [
      'Bonjour {owner}! Julien and Manon. We’re small, quiet and used to sleeping in shifts, so {pets} would never be alone for long. Would a visit beforehand be all right?',
      'Hello {owner}, we’ve checked the trains (Julien does that) and we can be at your door at 9.42 on the first day. Would {pets} care for a bit of butter? Manon is asking.',
    ],
  },
];
