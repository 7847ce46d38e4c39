import type { Listing, Member } from '../marketplace/records';
import { type Builders, PUBLISHED_MINUTES_AGO } from './builders';
import type { NeighboursHome } from './homes/home';
import { HOMES } from './homes/homes';
import { SITTERS } from './sitters/sitters';
import { writtenListing, writtenProfile } from './written';

/** A home of the community, as it is written and as its record. */
export interface Neighbour {
  home: NeighboursHome;
  listing: Listing;
}

/** The marketplace around the members that people sign in as: homes in many countries, and sitters for them. */
export interface Community {
  neighbours: Neighbour[];
  /** By full name. */
  sitter(name: string): Member;
  /** The first home in a town. */
  home(town: string): Listing;
}

/** Homes of one town stand together in the files, and apart in the search, where the newest come first. */
const mixInSearch = ({ marketplace: { clock } }: Builders, listings: readonly Listing[]) => {
  for (const [index, listing] of listings.entries()) {
    const place = 4 + ((index * 29) % listings.length);
    listing.publishedDate = clock.ago(PUBLISHED_MINUTES_AGO + place * 7 * 60);
  }
};

export const moveIn = (make: Builders, homes: readonly NeighboursHome[]): Neighbour[] =>
  homes.map((home, index) => {
    const { owner: name, stays, isResting, ...words } = home;
    const owner = make.owner({ name, tier: index % 4 === 0 ? 'premium' : 'standard' });
    return { home, listing: writtenListing(make, owner, words) };
  });

const found = <Record>(record: Record | undefined, what: string): Record => {
  if (!record) throw new Error(`The community has no ${what}.`);
  return record;
};

export const community = (make: Builders): Community => {
  const sitters = new Map(
    SITTERS.map(({ name, letters, ...words }, index) => {
      const tier = index % 5 === 0 ? 'premium' : 'standard';
      const sitter = make.sitter({ name, tier, joinedDaysAgo: 400 + index * 11 });
      writtenProfile(make, sitter, words);
      return [name, sitter];
    }),
  );
  const neighbours = moveIn(make, HOMES);
  const listings = neighbours.map(({ listing }) => listing);
  mixInSearch(make, listings);
  return {
    neighbours,
    sitter: (name) => found(sitters.get(name), `sitter called ${name}`),
    home: (town) =>
      found(
        listings.find(({ location }) => location?.name === town),
        `home in ${town}`,
      ),
  };
};
