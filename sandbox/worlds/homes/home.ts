import type { Quarter } from '../../marketplace/quarters';
import type { Listing } from '../../marketplace/records';
import type { GuideWords } from './guides';

/**
 * A pet: its look (`artwork/drawing/pets.ts`), name, age in years, character as keys for which the app has texts, short
 * description, and the most important information for its sitter.
 */
export type PetRow = readonly [
  look: string,
  name: string,
  age: number,
  character: string,
  /** At most 17 letters, to fit the card. */
  description: string,
  mustKnow: string,
  /** Differences from other animals of its kind. */
  own?: Partial<
    Record<'breedName' | 'feedingInstructions' | 'healthInformation' | 'exerciseAndPlay', string>
  >,
];

/** A past sit, with the texts of both sides. `Calendar` chooses the days. */
export interface Stay {
  /** A sitter's full name, as in `sitters/`. */
  sitter: string;
  days: number;
  /** The owner's text about the sitter. */
  review?: string;
  /** The sitter's text about the stay. */
  feedback?: string;
}

type Facts =
  'reminders' | 'disabledAccess' | 'familyFriendly' | 'carRequired' | 'carIncluded' | 'wifiAvailable';

/** A home with its owner's texts. On a narrow phone, titles with more than 36 letters are shortened. */
export interface Home extends Partial<Pick<Listing, Facts>> {
  town: string;
  /** The part of a large city. */
  quarter?: Quarter;
  surroundings: Listing['localAttractions'][number];
  title: string;
  pets: readonly PetRow[];
  introduction: string;
  home: string;
  /** A text about the surroundings. */
  area: string;
  /** A text about the sitter's tasks. */
  care: string;
  guide?: GuideWords;
}

/** A home of the community. */
export interface CommunityHome extends Home {
  owner: string;
  stays: readonly Stay[];
  /** Has no open dates. */
  hasNoOpenDates?: boolean;
}
