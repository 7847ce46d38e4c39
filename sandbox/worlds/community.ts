import type { Listing, Member } from '../marketplace/records';
import { type Builders, PUBLISHED_MINUTES_AGO } from './builders';
import type { CommunityHome } from './homes/home';
import { HOMES } from './homes/homes';
import { SITTERS } from './sitters/sitters';
import { writtenListing, writtenProfile } from './written';

/** A home of the community: its texts, and its record. */
export interface CreatedHome {
  home: CommunityHome;
  listing: Listing;
}

/** The other members of the marketplace: owners of homes in many countries, and sitters. */
export interface Community {
  homes: CreatedHome[];
  /** By full name. */
  sitter(name: string): Member;
  /** The first home in a town. */
  home(town: string): Listing;
}

/** Gives the homes different dates of publication, so that homes of the same town aren't next to each other in the search. */
const mixInSearch = ({ marketplace: { clock } }: Builders, listings: readonly Listing[]) => {
  for (const [index, listing] of listings.entries()) {
    const place = 4 + ((index * 29) % listings.length);
    listing.publishedDate = clock.ago(PUBLISHED_MINUTES_AGO + place * 7 * 60);
  }
};

export const createHomes = (make: Builders, homes: readonly CommunityHome[]): CreatedHome[] =>
  homes.map((home, index) => {
    const { owner: name, stays, hasNoOpenDates, ...words } = home;
    const owner = make.owner({ name, tier: index % 4 === 0 ? 'premium' : 'standard' });
    return { home, listing: writtenListing(make, owner, words) };
  });

const found = <Record>(record: Record | undefined, what: string): Record => {
  if (!record) throw new Error(`The community has no ${what}.`);
  return record;
};

export const community = (make: Builders): Community => {
  const sitters = new Map(
    SITTERS.map(({ name, applicationTexts, ...words }, index) => {
      const tier = index % 5 === 0 ? 'premium' : 'standard';
      const sitter = make.sitter({ name, tier, joinedDaysAgo: 400 + index * 11 });
      writtenProfile(make, sitter, words);
      return [name, sitter];
    }),
  );
  const homes = createHomes(make, HOMES);
  const listings = homes.map(({ listing }) => listing);
  mixInSearch(make, listings);
  return {
    homes,
    sitter: (name) => found(sitters.get(name), `sitter called ${name}`),
    home: (town) =>
      found(
        listings.find(({ location }) => location?.name === town),
        `home in ${town}`,
      ),
  };
};
