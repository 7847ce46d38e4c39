/** Sentences from which the worlds compose their longer texts. */

const pick = <T>(choices: readonly T[], seed: number): T => choices[seed % choices.length] as T;

const CARE: Record<string, readonly string[]> = {
  dog: [
    '%s needs two good walks a day and somebody to sit next to in the evening.',
    'Breakfast at eight, dinner at six, and a long walk for %s in between.',
  ],
  cat: [
    '%s comes and goes through the flap and wants to be told about your day.',
    'Fresh water, a clean tray and ten minutes with the feather keep %s happy.',
  ],
  bird: ['%s has the cover off at eight and on at nine, and loves a slice of apple.'],
  fish: ['One pinch of food a day for %s, never two, however they look at you.'],
  reptile: ['%s is easy: greens in the morning, lamp off at night.'],
  horse: ['%s needs hay morning and evening, and a carrot for the good mood.'],
  poultry: ['Let %s out at seven and count everybody in again at dusk.'],
  'farm animal': ['%s gets feed at seven and five. The gate has two latches for a reason.'],
  'small pet': ['%s eats hay, herbs and whatever rustles. Please shut the run at night.'],
};

export const responsibilitiesFor = (
  pets: readonly { animal: string; name?: string }[],
  seed: number,
): string =>
  [
    ...pets.map(({ animal, name = 'Our pet' }, index) =>
      pick(CARE[animal] ?? ['%s is no trouble at all.'], seed + index).replace('%s', name),
    ),
    'Please water the plants now and then and bring in the post.',
  ].join(' ');

export const homeText = (seed: number): string =>
  pick(
    [
      'There is a bright guest room with a proper desk, fast wifi and a kitchen in which people really cook.',
      'You have the whole place to yourself: a comfortable double bed, a good shower and more books than shelves.',
      'Light rooms, thick walls and a sofa that has seen many good films. The guest room looks to the garden.',
    ],
    seed,
  );

export const areaText = (seed: number): string =>
  pick(
    [
      'Shops and a good café are five minutes on foot, and the neighbours are the friendly kind.',
      'Everything that you need is close, and the nicest walk begins right outside the door.',
      'The bus stops at the corner; with a bicycle you get everywhere faster.',
    ],
    seed,
  );

export const sitterText = (seed: number): string =>
  pick(
    [
      'I treat every home as I would want mine to be treated, keep to your routines and send a picture every day.',
      'I am tidy, reliable and glad to do the small things: post, plants, bins and the odd dripping tap.',
      'Before a sit I like to meet you and your pets, in person or by video, so that nobody is a stranger.',
    ],
    seed,
  );

/** Short enough for the one line of a pet's card. */
export const PET_DESCRIPTIONS = [
  'Full of beans',
  'A gentle soul',
  'Likes it quiet',
  'Loves a visitor',
  'A little shy',
] as const;

/** Keys, not words: clients hold the texts. */
export const PERSONALITIES = [
  ['happy', 'peopleFriendly', 'playful'],
  ['calm', 'totallyChilled'],
  ['independent', 'lovable'],
  ['friendly', 'childFriendly', 'petFriendly'],
  ['sensitive', 'lovable', 'calm'],
] as const;

export const placesIn = (town: string) =>
  [
    ['shop', 'The Corner Shop', 'Open late, and they know our pets by name.'],
    ['cafe', 'Little Harbour Café', 'The best cinnamon buns for miles.'],
    ['restaurant_or_pub', 'The Friendly Goat', 'Water bowls under every table.'],
    ['walk', 'The Mill Path', 'An hour there and back, dry even in winter.'],
    ['attraction', `${town} Old Town`, 'Go early, before everybody else does.'],
  ].map(([category, name, whyRecommended]) => ({
    category,
    name,
    whyRecommended,
    petFriendly: category !== 'shop',
  }));

export const REVIEWS = [
  'We came home to calm, happy pets and a spotless kitchen. We would hand over our keys again tomorrow.',
  'Daily pictures, a brushed dog and fresh flowers on the table. What more could we ask for?',
  'Kind, careful and easy to talk to. Our shy cat has never taken to anybody so quickly.',
  'Everything went just as agreed, and a burst pipe was dealt with before we had even heard of it.',
  'The plants look better than before we left. The cat has asked when they are coming back.',
] as const;

export const FEEDBACKS = [
  'A lovely home, a clear guide and the sweetest company. I left a piece of my heart on that sofa.',
  'Warm welcome, well-behaved pets and a neighbourhood that I want to move to.',
  'Everything was as described, only the sunsets were better.',
  'Thoughtful owners who stocked the fridge and answered every question within minutes.',
] as const;

export const REFERENCES = [
  'Has looked after our house three times. Honest, punctual and wonderful with animals.',
  'I have known them for ten years and would trust them with anything that has a heartbeat.',
  'An excellent tenant: quiet, tidy and always ready to help.',
] as const;

export const APPLICATIONS = [
  'Hello! Your home sounds lovely and so does everyone in it. I am free on these dates and would be glad to help.',
  'Hi there, I have just read about your pets and could not stop smiling. May I look after them?',
  'Good morning! These dates fit perfectly. I would love to hear more about the daily routine.',
] as const;

export const pickText = pick;
