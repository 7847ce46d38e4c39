import { towns } from '../marketplace/places';
import type { Builders, Surroundings } from './builders';
import { nameNumber } from './names';
import { pickText } from './texts';

/** More than the map shows one by one, and more than one request for favourites or savers brings. */
const HOMES_IN_LONDON = 110;
const HOMES_ELSEWHERE = 95;
const SITTERS = 80;

const MOODS = ['Sunny', 'Quiet', 'Cosy', 'Bright', 'Leafy', 'Snug', 'Airy'];
const PETS = [
  ['cat', 'Nutmeg'],
  ['dog', 'Barley'],
  ['cat', 'Clove'],
  ['dog', 'Pickle'],
  ['small pet', 'Parsnip'],
  ['cat', 'Pepper'],
  ['dog', 'Scout'],
  ['bird', 'Tango'],
  ['dog', 'Waffle'],
] as const;
const SURROUNDINGS: readonly Surroundings[] = ['city', 'countryside'];
const HEADLINES = [
  'Tidy guest, devoted dog walker',
  'Works from home, yours if you like',
  'Grew up with a house full of animals',
  'Early walks and evening cuddles',
  'Good with shy cats and thirsty plants',
];
const OCCUPATIONS = ['Teacher', 'Nurse', 'Designer', 'Accountant', 'Baker', 'Editor', 'Engineer'];

/** Searches are to find nobody in Fremantle, and only memberships that have ended in Ludlow. */
const ELSEWHERE = towns
  .map(({ name }) => name)
  .filter((name) => !['London', 'Fremantle', 'Ludlow'].includes(name));

export const plainHome = (make: Builders, nth: number, town: string, expiresIn?: number): void => {
  const [animal, pet] = pickText(PETS, nth);
  const listing = make.listing(make.owner({ name: nameNumber(nth), expiresIn }), {
    town,
    surroundings: town === 'London' ? 'city' : pickText(SURROUNDINGS, nth),
    title: `${pickText(MOODS, nth)} ${pickText(['house', 'flat', 'cottage', 'house'], nth)} in ${town} with ${pet}`,
    introduction: `${pet} has lived here longer than the sofa and will show you around.`,
    pets: [make.pet(animal, pet)],
  });
  const from = 3 + ((nth * 7) % 120);
  make.sit(listing, { from, to: from + 2 + (nth % 19) });
};

const sitter = (make: Builders, nth: number, town: string): void => {
  make.profile(make.sitter({ name: nameNumber(nth), joinedDaysAgo: 30 + nth }), {
    town,
    age: 22 + ((nth * 7) % 50),
    title: pickText(HEADLINES, nth),
    occupation: pickText(OCCUPATIONS, nth),
    verificationLevel: pickText(['basic', 'standard', 'enhanced'] as const, nth),
    animals: ['dog', 'cat'],
  });
};

/** Plain members in great number. */
export const crowd = (make: Builders): void => {
  let nth = 0;
  const times = (count: number, add: (nth: number) => void) => {
    for (const end = nth + count; nth < end; nth += 1) add(nth);
  };
  times(HOMES_IN_LONDON, (nth) => plainHome(make, nth, 'London'));
  times(HOMES_ELSEWHERE, (nth) => plainHome(make, nth, pickText(ELSEWHERE, nth)));
  times(2, (nth) => plainHome(make, nth, 'Ludlow', -60));
  times(SITTERS, (nth) => sitter(make, nth, pickText(ELSEWHERE, nth)));
};
