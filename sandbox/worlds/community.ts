import type { Listing, Member } from '../marketplace/records';
import type { Builders, Surroundings } from './builders';
import { HOMES } from './homes';
import { SITTERS } from './people';

const rowsOf = (table: string): string[][] =>
  table
    .trim()
    .split('\n')
    .map((line) => line.split('|').map((cell) => cell.trim()));

const petsIn = (make: Builders, cell: string) =>
  cell.split(',').map((entry) => {
    const [animal, ...name] = entry.trim().split(' ');
    return make.pet(animal, name.join(' '));
  });

const homesOf = (make: Builders): Listing[] =>
  rowsOf(HOMES).map(([name = '', town = '', surroundings, title = '', pets = '', introduction = '']) => {
    const owner = make.owner({ name, tier: name.length % 4 === 0 ? 'premium' : 'standard' });
    return make.listing(owner, {
      town,
      surroundings: surroundings as Surroundings,
      title,
      introduction,
      pets: petsIn(make, pets),
    });
  });

const VISITED = [
  ['Italy', 'italy'],
  ['France', 'france'],
  ['United Kingdom', 'united-kingdom'],
  ['Portugal', 'portugal'],
  ['New Zealand', 'new-zealand'],
  ['Canada', 'canada'],
] as const;

const sittersOf = (make: Builders): Member[] =>
  rowsOf(SITTERS).map(
    ([names = '', town = '', age, occupation, level, animals = '', title, introduction], index) => {
      const [name = '', partner] = names.split(' & ');
      const sitter = make.sitter({
        name,
        tier: index % 5 === 0 ? 'premium' : 'standard',
        joinedDaysAgo: 40 + index * 11,
      });
      make.profile(sitter, {
        town,
        age: Number(age),
        occupation,
        title,
        introduction,
        verificationLevel: level as 'basic' | 'standard' | 'enhanced',
        animals: animals.split(',').map((animal) => animal.trim()),
        countries: [0, 2].map((step) => {
          const [countryName, countrySlug] = VISITED[
            (index + step) % VISITED.length
          ] as (typeof VISITED)[number];
          return { countryName, countrySlug };
        }),
        ...(index % 6 === 5 && { travellingWithChildren: ['4-7 years', '8-12 years'] }),
        ...(partner && { partner: { firstName: partner, birthDate: '1988-05-14', occupation: 'Baker' } }),
      });
      return sitter;
    },
  );

/** First day and length of the dates that homes offer, so that searches find short and long, soon and late. */
const OPEN_DATES = [
  [2, 3],
  [9, 7],
  [16, 2],
  [24, 10],
  [33, 14],
  [45, 21],
  [58, 6],
  [72, 30],
  [95, 12],
  [130, 60],
  [160, 4],
  [200, 180],
] as const;

/**
 * The marketplace around the members that people sign in as: homes in many countries, sitters with a past,
 * dates to apply for.
 */
export const community = (make: Builders) => {
  const sitters = sittersOf(make);
  const homes = homesOf(make);
  const sitterAt = (index: number) => sitters[index % sitters.length] as Member;

  homes.forEach((listing, index) => {
    for (let visit = 0; visit < 2; visit += 1) {
      const from = -45 - visit * 60 - (index % 25);
      const sit = make.sit(listing, {
        from,
        to: from + 5 + (index % 9),
        sitter: sitterAt(index * 3 + visit * 7),
      });
      if ((index + visit) % 4 !== 0) make.review(sit);
      if ((index + visit) % 3 !== 0) make.feedback(sit);
    }
    // Some homes rest: the search shows them after those that look for a sitter.
    if (index % 7 === 6) return;
    const dates = [OPEN_DATES[index % OPEN_DATES.length], OPEN_DATES[(index + 5) % OPEN_DATES.length]];
    dates.slice(0, 1 + (index % 2)).forEach((period, order) => {
      const [from, length] = period as (typeof OPEN_DATES)[number];
      const sit = make.sit(listing, {
        from,
        to: from + length,
        isReviewing: index % 13 === 12,
        isApproximateDates: index % 6 === 5,
      });
      const applicants = order === 0 ? [0, 2, 1, 9, 3][index % 5] : 0;
      for (let nth = 0; nth < (applicants ?? 0); nth += 1)
        make.application(sit, sitterAt(index + nth * 4 + 1));
    });
  });
  return { sitters, homes };
};
