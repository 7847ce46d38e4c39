import type { Quarter } from '../../marketplace/quarters';
import type { Listing } from '../../marketplace/records';
import type { GuideWords } from './guides';

/**
 * A pet's look (`artwork/drawing/pets.ts`), its name, its age in years, its character as keys that the app has words
 * for, what its card says in one line, and what whoever looks after it should know first.
 */
export type PetLine = readonly [
  look: string,
  name: string,
  age: number,
  character: string,
  /** Up to 17 letters fit its card. */
  inShort: string,
  toKnow: string,
  /** Where this one differs from others of its kind. */
  own?: Partial<
    Record<'breedName' | 'feedingInstructions' | 'healthInformation' | 'exerciseAndPlay', string>
  >,
];

/** Somebody who has looked after the home, and what the two wrote about it. The calendar finds the days. */
export interface Stay {
  /** A sitter's full name, as in `sitters/`. */
  sitter: string;
  days: number;
  /** The owner about the sitter. */
  review?: string;
  /** The sitter about the stay. */
  feedback?: string;
}

type Facts =
  'reminders' | 'disabledAccess' | 'familyFriendly' | 'carRequired' | 'carIncluded' | 'wifiAvailable';

/** A home, told by its owner. A title of more than 36 letters is cut on a narrow phone. */
export interface Home extends Partial<Pick<Listing, Facts>> {
  town: string;
  /** Where in a great city. */
  quarter?: Quarter;
  surroundings: Listing['localAttractions'][number];
  title: string;
  pets: readonly PetLine[];
  introduction: string;
  home: string;
  /** What is around it. */
  area: string;
  /** What the sitter is to do. */
  care: string;
  guide?: GuideWords;
}

/** A home of the community. */
export interface NeighboursHome extends Home {
  owner: string;
  stays: readonly Stay[];
  /** Needs nobody for now. */
  isResting?: boolean;
}
