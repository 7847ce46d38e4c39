/*
 * Holds ready-made English sentences and the small functions that choose among them by number. No
 * chance is involved: the same seed gives the same sentence. pickText wraps a seed round the
 * length of a list, and pickTwo and responsibilitiesFor build on it, while namesOf makes the words
 * that can stand in for {pets}. The exported lists keep their placeholders, so whoever takes a
 * sentence from them has to fill in {pets} or {name}; responsibilitiesFor fills its own %s before
 * it returns.
 */
import type { Reference } from '../marketplace/records';

/**
 * Texts for records without their own, such as those of the crowd and of tests. Records next to each other get different ones.
 * {pets} is replaced by the names of the animals. Members with their own texts are in `homes/` and `sitters/`.
 */

export const pickText = <T>(choices: readonly T[], seed: number): T => choices[seed % choices.length] as T;

/**
 * Combines a sentence of the first half with one of the second. The halves differ in length, so pairs repeat late. With seven
 * sentences or more, three neighbours have none in common.
 */
export const pickTwo = (choices: readonly string[], nth: number): string => {
  // Rounding down from one less than the length makes the second half longer, by one for an odd
  // number of sentences and by two for an even one: eleven split into five and six, eight into
  // three and five. Equal halves would move in step and soon repeat their pairs. Three sentences
  // are the least that work, because with one or two the first half is empty and the text would
  // begin with "undefined".
  const half = Math.floor((choices.length - 1) / 2);
  // One number goes into both halves and wraps at different lengths. With eight sentences and nth
  // 4, the halves give 4 % 3 = 1 and 4 % 5 = 4, which are choices[1] and choices[7], and the pair
  // comes back after 15 steps. Ten sentences split into four and six, which share a factor, so
  // there the pairs repeat after 12 steps, not 24.
  return `${pickText(choices.slice(0, half), nth)} ${pickText(choices.slice(half), nth)}`;
};

/** "Pixel", "Pixel and Byte", "Luna, Duna and Bruma". */
export const namesOf = (pets: readonly { name?: string }[]): string => {
  // flatMap drops the empty array, so an animal without a name leaves no gap between the commas.
  const names = pets.flatMap(({ name }) => name ?? []);
  // Covers an empty list as well as animals that are all nameless. Without it the last line would
  // return " and undefined".
  if (names.length === 0) return 'your animals';
  // A single name needs its own case, as the other branch would put " and " in front of it.
  return names.length === 1 ? names.join() : `${names.slice(0, -1).join(', ')} and ${names.at(-1)}`;
};

/**
 * {pets} may become one name or several, so the sentences use verbs that suit both: "would rather
 * not come" works for "Pixel" and for "Pixel and Byte", while "is" would not.
 */
export const INTRODUCTIONS = [
  'We’re away now and then, and {pets} would rather not come.',
  'Come and keep {pets} company while we see the family.',
  'We’ve lived here for nine years and {pets} for most of them.',
  'Our house is easy, our street is nice, and the rest is up to {pets}.',
  'We’re looking for somebody who’d enjoy a quiet week with {pets}.',
  'The suitcases are out and somebody has noticed. Would you stay with {pets}?',
  'It’s our first time away for years. Please be nice to {pets}!',
  'Nothing fancy here: a warm kitchen, a good bed, and {pets}.',
] as const;

/**
 * No placeholder here, so these can be used as they are. The order matters to pickTwo: it takes
 * one sentence from the first five and one from the last six, so two that would clash or say the
 * same belong in the same half.
 */
export const HOMES = [
  'There’s a guest room with a desk, and a kitchen where people really cook.',
  'You have the whole place to yourself, with a double bed and more books than shelves.',
  'The sofa has seen many films and pulls out if a friend drops by.',
  'Your room looks on to the back, so you won’t hear the road.',
  'The bath is long enough for tall people. We checked.',
  'It’s lived in, not grand. Use everything, wash up now and then.',
  'We’ve emptied two shelves and half a wardrobe for you.',
  'The heating is slow and the kettle is fast.',
  'Upstairs gets the morning sun, downstairs gets the evening.',
  'There’s good wifi everywhere but in the shower.',
  'The washing machine sings when it’s finished. You get fond of it.',
] as const;

/**
 * Nine sentences split into four and five, which gives 20 pairs. For nth 5, pickTwo would join
 * choices[1], the walk, and choices[4], the people next door.
 */
export const AREAS = [
  'Shops and a good café are five minutes away on foot.',
  'The nicest walk begins right outside the door.',
  'The bus stops at the corner; with a bicycle you get everywhere faster.',
  'There’s a market on Saturdays and a baker who opens at seven.',
  'Next door are the friendly kind and have our number.',
  'Turn left for the park and right for the station.',
  'The street is quiet, apart from the blackbird.',
  'You can park outside after six and at weekends.',
  'The library lends to visitors, if you smile at Joan.',
] as const;

/**
 * Each text is complete, with its own full stop, because pickTwo puts no more than a space between
 * two of them.
 */
export const SITTERS = [
  'I treat every home as I would want mine to be treated.',
  'I’m glad to do the small things: post, plants, bins.',
  'Before a sit I like to meet you and your pets, by video if need be.',
  'You’ll get a picture every evening, and more if you miss them badly.',
  'I keep to your routines, also the odd ones.',
  'I don’t smoke, and my friends stay at their own homes.',
  'I’m usually up by seven, and in by ten.',
  'If something breaks I’ll say so, and mend it if I can.',
  'I cook a lot and leave the kitchen as I found it.',
] as const;

/**
 * Split into three and five by pickTwo, so nth 15 gives the same pair as nth 0.
 */
export const MOTIVATIONS = [
  'I miss having animals around.',
  'I love seeing a place as the people who live there do.',
  'My flat is small and has no balcony, let alone a cat.',
  'I can work from anywhere, so I may as well be useful.',
  'We always had pets at home, and a house without one feels unfinished.',
  'Hotels are lonely. Nobody there waits for breakfast with you.',
  'I’m saving up for a garden of my own.',
  'It gets me out of the door in all weathers.',
] as const;

/**
 * As long as the list of motivations, so one seed picks the same position in both: 3 gives the
 * fourth of each. With another length here the two would drift apart.
 */
export const EXPERIENCES = [
  'I’ve looked after friends’ pets for as long as I’ve had friends.',
  'I grew up with two dogs and a cat who ran the house.',
  'Tablets and eye drops are fine, I’ve done both.',
  'My last flatmate had four legs and lived to be fifteen.',
  'I help at the animal shelter on Sundays.',
  'I’m patient with the shy ones.',
  'I’ve done puppies and I’ve done pensioners.',
  'The neighbours ring me first when they go away.',
] as const;

/**
 * The key type asks for a list for each type of reference, so a new type doesn't compile until it
 * has texts here. Keep the lists filled: pickText would return undefined for an empty one, and its
 * cast hides that from the compiler.
 */
export const REFERENCES: Record<Reference['type'], readonly string[]> = {
  character: [
    'I’ve known them for ten years and would trust them with anything that has a heartbeat.',
    'Turns up when it matters, and on time when it doesn’t.',
    'My godchild’s godparent, if that tells you something.',
  ],
  employment: [
    'Four years in our office, never a day late, and good in a crisis.',
    'I was sorry to lose such a careful colleague.',
    'Runs our front desk and remembers everybody’s name.',
  ],
  house: [
    'Has looked after our house three times. We came back to clean sheets.',
    'Had our keys for a month and I didn’t think of the house once.',
    'They watered everything, even the plastic one.',
  ],
  landlord: [
    'An excellent tenant: quiet, tidy and quick to say when something leaks.',
    'Six years without a complaint from either side.',
    'Left the flat better than it was.',
  ],
};

/**
 * Two of the seven do without {pets}, so code that fills it in must accept a text that has none.
 */
export const APPLICATIONS = [
  'Hello! I’m free on these dates and would be glad to look after {pets}.',
  'Hi there, I’ve just read about {pets} and couldn’t stop smiling. May I come?',
  'Good morning! These dates fit perfectly. Could you tell me more about the daily routine?',
  'Hello, I live not too far away and could come by to meet {pets} first.',
  'Hi! I work from home, so {pets} would have company all day.',
  'Good evening. I’ve time off just then and no plans that are better than yours.',
  'Hello! What would {pets} need from me in the mornings? I’m an early bird.',
] as const;

/**
 * With three texts, every third seed gives the same one: 0, 3 and 6 all pick the first.
 */
export const INVITATIONS = [
  'We think that you’d get on very well with {pets}. Would you like to come?',
  'Hello! We’ve read your profile twice. Could you imagine a few days with {pets}?',
  'Hi, your reviews made us write. Are you free to look after {pets}?',
] as const;

/**
 * The owner speaks here, about the sitter. All six are full of praise, so they suit a high rating
 * and would contradict a low one.
 */
export const REVIEWS = [
  'We came home to a spotless kitchen and to {pets}, who hardly looked up. We’d hand over the keys again tomorrow.',
  'Kind, careful and easy to talk to. There was news of {pets} every evening.',
  'Everything went just as agreed, and a dripping tap was dealt with before we’d heard of it.',
  'The plants look better than before we left.',
  'We didn’t worry once, and we’re worriers.',
  'A note on the table, milk in the fridge, and {pets} in the best of moods.',
] as const;

/**
 * The sitter speaks here, about the home. There are five of these and six reviews, so one seed
 * doesn't tie the same two together for good: 0 picks the first of both, 5 the last review and the
 * first feedback.
 */
export const FEEDBACKS = [
  'A lovely home and a clear guide. I already miss {pets}.',
  'Warm welcome, and a neighbourhood that I want to move to.',
  'Everything was as described, only the sunsets were better.',
  'They’d stocked the fridge and answered every question within minutes.',
  'I’d come back for {pets} alone.',
] as const;

/** Short enough for the single line on a pet's card. */
export const PET_DESCRIPTIONS = [
  'Full of beans',
  'A gentle soul',
  'Likes it quiet',
  'Loves a visitor',
  'A little shy',
  'Always hungry',
  'Nobody’s fool',
  'Sleeps a lot',
] as const;

/**
 * {name} is for one animal, unlike {pets}, so "settles" and "knows" can be singular. Three of the
 * seven have no placeholder.
 */
export const PETS_TO_KNOW = [
  '{name} settles in quickly with new people.',
  'Say hello on the floor and {name} will come over.',
  'Leave a jumper of yours about, it helps on the first night.',
  '{name} knows the rules of the house better than we do.',
  'Keep an eye on the front door when you come in.',
  'A bit of routine and {name} is happy.',
  'Doesn’t mind thunder, does mind suitcases.',
] as const;

/** Keys for which clients have texts. */
export const PERSONALITIES = [
  ['happy', 'friendly'],
  ['calm', 'totallyChilled'],
  ['independent', 'lovable'],
  ['friendly', 'calm'],
  ['sensitive', 'lovable', 'calm'],
] as const;

/**
 * The keys must equal the value of `animal` to the letter, including the space in "farm animal";
 * other kinds get the fallback sentence in responsibilitiesFor. Write %s once per sentence, since
 * replace with a string fills in the first one and leaves the rest.
 */
const CARE: Record<string, readonly string[]> = {
  dog: [
    '%s needs two good walks a day and somebody to sit next to in the evening.',
    'Breakfast at eight, dinner at six, and a long walk for %s in between.',
    'Round the park with %s before work and again after supper.',
    '%s goes out at seven, noon and nine, and eats after the first and the last.',
    'An hour in the morning with %s, half an hour at night, and meals when you have yours.',
  ],
  cat: [
    '%s comes and goes through the flap and wants to be told about your day.',
    'Fresh water, a clean tray and ten minutes of play keep %s happy.',
    '%s has breakfast at seven, supper at six and a lap after that.',
    'Feed %s twice a day and please keep the front door shut behind you.',
    'Morning and evening meals for %s, and the flap locked at ten.',
  ],
  bird: [
    '%s has the cover off at eight and on at nine, and loves a slice of apple.',
    'New seeds and water for %s in the morning, and a chat whenever you pass.',
  ],
  fish: ['One pinch of food a day for %s, never two, however they look at you.'],
  reptile: ['%s is easy: greens in the morning, lamp off at night.'],
  horse: ['%s needs hay morning and evening, and a carrot for the good mood.'],
  poultry: ['Let %s out at seven and count everybody in again at dusk.'],
  'farm animal': ['%s gets feed at seven and five. The gate has two latches for a reason.'],
  'small pet': [
    '%s eats hay, herbs and whatever rustles. Please shut the run at night.',
    'Hay and greens for %s twice a day, and a clean corner every other.',
  ],
};

/**
 * One of these closes the text after the sentences on the animals, which is why "Nothing else to
 * do" makes sense here.
 */
const CHORES = [
  'Please water the plants now and then and bring in the post.',
  'Bins go out on Tuesday evening.',
  'Nothing else to do, the garden looks after itself.',
  'If a parcel comes, put it on the stairs.',
  'Open a window for an hour a day, it’s an old house.',
  'The tomatoes want water if it’s been dry.',
  'Leave a light on if you’re out late.',
] as const;

/**
 * Gives one sentence per animal, in their order, and then one chore. Adding the index to the seed
 * lets two animals of the same kind get different sentences if their list has more than one. Two
 * dogs with seed 4 get dog sentences 4 and 0 (5 % 5), and the chore at index 4, the open window.
 * Two fish share the single sentence for fish. An animal without a name becomes "Our pet", and an
 * empty list of animals leaves the chore alone.
 */
export const responsibilitiesFor = (
  pets: readonly { animal: string; name?: string }[],
  seed: number,
): string =>
  [
    ...pets.map(({ animal, name = 'Our pet' }, index) =>
      pickText(CARE[animal] ?? ['%s is no trouble at all.'], seed + index).replace('%s', name),
    ),
    pickText(CHORES, seed),
  ].join(' ');
