/** The options on the two filter pages of the favourites. Their labels are in the texts table, under these ids. */

/** Selects all other options. */
export const ALL = 'all';

/** @public */
export const PREFERRED_COUNTRIES = 'inPreferredCountries';
export const PREFERRED_ANIMALS = 'withPreferredAnimals';
/** @public */
export const AVAILABLE_DATES = 'duringMyAvailableDates';
export const FAMILY_FRIENDLY = 'familyFriendly';
export const PAST_ASSIGNMENTS_LISTINGS = 'homesISatBefore';
export const HAS_OPEN_ASSIGNMENTS = 'hasOpenAssignments';

export const DID_PREVIOUSLY_SAT_FOR_ME = 'previously';
export const WITH_REVIEWS = 'reviews';
/** @public */
export const AVAILABLE_ON_MY_DATES = 'available';

export const SORT_BY_AVAILABLE_DATES = 'earliestAvailableDates';
/** @public */
export const SORT_BY_FEEDBACK_COUNT = 'amountOfFeedback';
/** @public */
export const SORT_BY_SIT_DURATION_ASC = 'sitLengthAscending';
/** @public */
export const SORT_BY_SIT_DURATION_DESC = 'sitLengthDescending';

export const SORT_BY_DISTANCE_FROM_MY_HOME = 'closest';
/** @public */
export const SORT_BY_VERIFICATION_STRENGTH = 'verification';
export const SORT_BY_REVIEWS_COUNT = 'reviews';
/** @public */
export const SORT_BY_NUMBER_OF_PREVIOUS_SITS_FOR_ME = 'sits';

/** The options on offer, in the order of the pages. */
export const AVAILABLE_LISTINGS_FILTERS = [
  ALL,
  PREFERRED_ANIMALS,
  FAMILY_FRIENDLY,
  HAS_OPEN_ASSIGNMENTS,
] as const;
export const AVAILABLE_PARTIAL_LISTINGS_FILTERS = [ALL, FAMILY_FRIENDLY, HAS_OPEN_ASSIGNMENTS] as const;
/** @public */
export const AVAILABLE_LISTINGS_SORT_OPTIONS = [SORT_BY_AVAILABLE_DATES] as const;
export const AVAILABLE_PROFILES_FILTERS = [ALL, WITH_REVIEWS] as const;
export const AVAILABLE_PROFILES_SORT_OPTIONS = [
  SORT_BY_DISTANCE_FROM_MY_HOME,
  SORT_BY_REVIEWS_COUNT,
] as const;
