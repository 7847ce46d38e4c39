/*
 * Fills the marketplace with 264 simple members whose details all follow from one running number.
 * The function crowd hands out the numbers 0 to 263 in four runs: homes in London, homes
 * elsewhere, two homes in Ludlow, then sitters. Each number goes to plainHome or sitter, which
 * turn it into a name, texts, ages and dates. Nothing is random here, so the same order of calls
 * gives the same number to the same member.
 */
import { towns } from '../marketplace/places';
import type { Builders, Surroundings } from './builders';
import { nameNumber } from './names';
import { pickText } from './texts';

/** With so many homes and sitters the map must group its pins, and lists of favourites have more than one page. */
const HOMES_IN_LONDON = 110;
/**
 * These homes take the numbers 110 to 181. Changing any of the counts shifts the numbers of all
 * later runs, and with them the names and texts of those members.
 */
const HOMES_ELSEWHERE = 72;
const SITTERS = 80;

/**
 * With 11 moods, 5 houses and 23 pet names, which share no factor, a title comes back only after
 * 1,265 homes, far more than are made here.
 */
const MOODS = ['Sunny', 'Quiet', 'Cosy', 'Bright', 'Leafy', 'Snug', 'Airy', 'Little', 'Old', 'Tall', 'Blue'];
const HOUSES = ['house', 'flat', 'cottage', 'terrace', 'maisonette'];
/**
 * Repeated entries act as weights: of nine homes in a row four have a dog, three a cat, one a
 * small pet and one a bird.
 */
const KINDS = ['cat', 'dog', 'cat', 'dog', 'small pet', 'cat', 'dog', 'bird', 'dog'] as const;
const PETS = [
  ...[
    'Nutmeg',
    'Barley',
    'Clove',
    'Pickle',
    'Parsnip',
    'Pepper',
    'Scout',
    'Tango',
    'Waffle',
    'Juno',
    'Bramble',
  ],
  ...['Ziggy', 'Hazel', 'Rolo', 'Tilly', 'Ash', 'Moss', 'Peanut', 'Teasel', 'Figgy', 'Otis', 'Wren', 'Dot'],
];
const SURROUNDINGS: readonly Surroundings[] = ['city', 'countryside'];
const HEADLINES = [
  'Tidy guest, devoted dog walker',
  'Works from home, yours if you like',
  'Grew up with a house full of animals',
  'Early walks and evening cuddles',
  'Good with shy cats and thirsty plants',
  'Up at six, with or without a dog',
  'Will talk to your cat about anything',
  'Never lost a key or a hamster',
  'Brings own slippers',
  'Knows a sulk from a stomach ache',
  'Would rather be at yours',
];
/**
 * Eight occupations against eleven headlines give 88 different pairs, so the 80 sitters of the
 * crowd never share both.
 */
const OCCUPATIONS = ['Teacher', 'Nurse', 'Designer', 'Accountant', 'Baker', 'Editor', 'Engineer', 'Gardener'];

/** Without two towns for tests: Fremantle has no members, and Ludlow only members whose membership has ended. */
const ELSEWHERE = towns
  .map(({ name }) => name)
  .filter((name) => !['London', 'Fremantle', 'Ludlow'].includes(name));

export const plainHome = (make: Builders, nth: number, town: string, expiresIn?: number): void => {
  const pet = pickText(PETS, nth);
  const listing = make.listing(make.owner({ name: nameNumber(nth), expiresIn }), {
    town,
    surroundings: town === 'London' ? 'city' : pickText(SURROUNDINGS, nth),
    title: `${pickText(MOODS, nth)} ${pickText(HOUSES, nth)} with ${pet}`,
    pets: [make.pet(pickText(KINDS, nth), pet)],
  });
  // Since 7 and 120 have no common factor, 120 homes in a row start on different days, from 3 to
  // 122. Home 20 starts on day 3 + 140 % 120 = 23 and, as 20 % 19 is 1, ends on day 26. A sit
  // lasts 2 to 20 days.
  const from = 3 + ((nth * 7) % 120);
  make.sit(listing, { from, to: from + 2 + (nth % 19) });
};

const sitter = (make: Builders, nth: number, town: string): void => {
  // Called with the numbers 184 to 263, this gives joining dates 214 to 293 days ago, more recent
  // than those of the community's sitters, who joined at least 400 days ago.
  make.profile(make.sitter({ name: nameNumber(nth), joinedDaysAgo: 30 + nth }), {
    town,
    age: 22 + ((nth * 7) % 50),
    title: pickText(HEADLINES, nth),
    occupation: pickText(OCCUPATIONS, nth),
    verificationLevel: pickText(['basic', 'standard', 'enhanced'] as const, nth),
    animals: ['dog', 'cat'],
  });
};

/** Creates many simple members. */
export const crowd = (make: Builders): void => {
  // Shared by all runs, so that each goes on where the last one stopped and no two members get the
  // same number for their name.
  let nth = 0;
  const times = (count: number, add: (nth: number) => void) => {
    // The end is fixed before the counter moves. With nth at 110 and a count of 72, the loop
    // passes on 110 to 181 and leaves 182 for the next run.
    for (const end = nth + count; nth < end; nth += 1) add(nth);
  };
  times(HOMES_IN_LONDON, (nth) => plainHome(make, nth, 'London'));
  times(HOMES_ELSEWHERE, (nth) => plainHome(make, nth, pickText(ELSEWHERE, nth)));
  // The negative expiresIn puts the end of these owners' memberships in the past. Ludlow is left
  // out of ELSEWHERE so that no active member of the crowd lands there.
  times(2, (nth) => plainHome(make, nth, 'Ludlow', -60));
  times(SITTERS, (nth) => sitter(make, nth, pickText(ELSEWHERE, nth)));
};
