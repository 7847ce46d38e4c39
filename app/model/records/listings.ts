import type { Assignment } from './assignments';
import type { AnimalGroup, Location, Media } from './common';
import type { OwnerFields, User } from './members';
import type { Contact, PlacesOfInterest, WelcomeGuide } from './welcomeGuide';

export interface Pet {
  id: string;
  name?: string;
  /** The app's key of its kind, such as "dog" or "small pet". */
  type?: string;
  /** The server's name for the kind of the pet. */
  animal?: AnimalGroup;
  animalId?: number;
  animalSlug?: string;
  breedName?: string;
  yearOfBirth?: number;
  description?: string;
  generalInformation?: string;
  healthInformation?: string;
  feedingInstructions?: string;
  personality?: string[];
  personalityOther?: string;
  personalityExtra?: string;
  exerciseAndPlay?: string;
  houseRules?: string;
  toiletAndGrooming?: string;
  cleaning?: string;
  likesDislikesInformation?: string;
  otherInformation?: string;
  veterinaryInformation?: Contact;
  photos?: readonly Media[];
  videos?: Media[];
}

/** An owner's home with its pets and its sits. */
export interface Listing extends OwnerFields {
  id: string;
  title?: string;
  introduction?: string;
  home?: string;
  responsibilities?: string;
  features?: string;
  location?: Location;
  isApproved?: boolean;
  inReview?: boolean;
  isIncomplete?: boolean;
  publishedDate?: string;
  /** "house" or "apartment". */
  homeType?: string;
  wifiAvailable?: string;
  disabledAccess?: boolean;
  familyFriendly?: boolean;
  carRequired?: boolean;
  carIncluded?: boolean;
  localAttractions?: string[];
  /** Keys of what the home offers, in the order in which they are shown. */
  amenities?: string[];
  animals?: AnimalGroup[];
  /** The server's number of animals. The normaliser leaves it out. */
  selectedAnimals?: number;
  pets?: Pet[];
  /** The home's own photos, then those of its pets. */
  photos?: readonly Media[];
  mainPhoto?: Media;
  videos?: Media[];
  /** Sits that need a sitter, and start today or later. */
  openAssignments?: Assignment[];
  /** The open sits for which everyone may apply. */
  publishedAssignment?: Assignment[];
  /** Confirmed sits that are current or upcoming. */
  upcomingAssignments?: Assignment[];
  pastAssignments?: Assignment[];
}

/** Something for the sitter to remember, such as the day of the bins. */
export interface Reminder {
  id: string;
  listingId?: string;
  type?: string;
  title?: string;
  description?: string;
  date?: string;
  time?: string;
}

/** The signed-in owner's own listing, with the results of its separate requests. */
export interface OwnerListing
  extends Omit<
    Listing,
    'openAssignments' | 'publishedAssignment' | 'upcomingAssignments' | 'pastAssignments'
  > {
  /** The id and the first day of each sit. Only the ids once the open dates have been loaded by their own request. */
  openAssignments?: readonly (Pick<Assignment, 'id' | 'startDate'> | string)[];
  welcomeGuide?: WelcomeGuide;
  placesOfInterest?: Partial<PlacesOfInterest>;
  reminders?: readonly string[];
  guide?: string | null;
  /** The owner. Stands in for the flat `owner…` fields from when the listing is saved until it is loaded again. */
  user?: User;
}
