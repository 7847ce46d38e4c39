/** The member's own search, of sits and of sitters. */
export const DEFAULT_SEARCH_TYPE = 'default';

/**
 * The search types of the ready-made listing searches: each keeps its results, its filters and its request status
 * under this id.
 */
export const LISTINGS_RECOMMENDATION = {
  beach: 'beach',
  canYouHelp: 'canYouHelp',
  city: 'city',
  countryside: 'countryside',
  farmLife: 'farmLife',
  lastMinute: 'lastMinute',
  locationInspirations: 'locationInspirations',
  lotsOfPaws: 'lotsOfPaws',
  mountains: 'mountains',
  nearbySearched: 'nearbySearched',
  nearYou: 'nearYou',
  newSits: 'newSits',
  petsYouLove: 'petsYouLove',
  placesToGetYouStarted: 'placesToGetYouStarted',
  petParty: 'petParty',
  popularThisWeek: 'popularThisWeek',
  recommendations: 'listingsRecommendations',
  /** The saved search on the screen. To count the new results of a saved search, its id is appended to this. */
  savedSearch: 'savedSearch',
  shortBreaks: 'shortBreaks',
  staycation: 'staycation',
  /** The suggestions when the member's own search finds nothing. */
  theseMightBeBack: 'theseMightBeBack',
  tinyFriends: 'tinyFriends',
  zooTastic: 'zooTastic',
  housesitsByPet: 'housesitsByPet',
  sitsWithDogs: 'sitsWithDogs',
  sitsWithCats: 'sitsWithCats',
  sitsWithReptiles: 'sitsWithReptiles',
  sitsWithHorses: 'sitsWithHorses',
  sitsWithFish: 'sitsWithFish',
  sitsWithBirds: 'sitsWithBirds',
  sitsWithPoultry: 'sitsWithPoultry',
  sitsWithFarmAnimals: 'sitsWithFarmAnimals',
  sitsWithSmallPets: 'sitsWithSmallPets',
  notificationFilters: 'notificationFilters',
} as const;
export type ListingsRecommendation = (typeof LISTINGS_RECOMMENDATION)[keyof typeof LISTINGS_RECOMMENDATION];

/** The search types in use. */
export const AVAILABLE_LISTINGS_RECOMMENDATIONS = [
  'beach',
  'canYouHelp',
  'city',
  'countryside',
  'farmLife',
  'lastMinute',
  'mountains',
  'nearbySearched',
  'nearYou',
  'newSits',
  'petsYouLove',
  'popularThisWeek',
  'listingsRecommendations',
  'savedSearch',
  'shortBreaks',
  'staycation',
  'tinyFriends',
  'theseMightBeBack',
  'housesitsByPet',
  'sitsWithDogs',
  'sitsWithCats',
  'sitsWithReptiles',
  'sitsWithHorses',
  'sitsWithFish',
  'sitsWithBirds',
  'sitsWithPoultry',
  'sitsWithFarmAnimals',
  'sitsWithSmallPets',
  'notificationFilters',
] as const satisfies readonly ListingsRecommendation[];

/** The same for the searches of sitter profiles. */
export const PROFILES_RECOMMENDATION = {
  couldBeTheRightOnes: 'couldBeTheRightOnes',
  experiencedWithAnimals: 'experiencedWithAnimals',
  favouriteYourLocation: 'favouriteYourLocation',
  newWithReferences: 'newWithReferences',
  recommendations: 'profilesRecommendations',
  yourKindOfSitters: 'yourKindOfSitters',
  experienceByPet: 'experienceByPet',
  experiencedWithDogs: 'experiencedWithDogs',
  experiencedWithCats: 'experiencedWithCats',
  experiencedWithReptiles: 'experiencedWithReptiles',
  experiencedWithHorses: 'experiencedWithHorses',
  experiencedWithFish: 'experiencedWithFish',
  experiencedWithBirds: 'experiencedWithBirds',
  experiencedWithPoultry: 'experiencedWithPoultry',
  experiencedWithFarmAnimals: 'experiencedWithFarmAnimals',
  experiencedWithSmallPets: 'experiencedWithSmallPets',
} as const;
export type ProfilesRecommendation = (typeof PROFILES_RECOMMENDATION)[keyof typeof PROFILES_RECOMMENDATION];

export const AVAILABLE_PROFILES_RECOMMENDATIONS = Object.values(PROFILES_RECOMMENDATION).filter(
  (id) => id !== PROFILES_RECOMMENDATION.couldBeTheRightOnes,
);

/**
 * Suffix for a second search with open dates only. The count above the results is its total, and the map
 * shows its results.
 */
export const ONLY_ACTIVE_LISTINGS_SEARCH_TYPE_SUFFIX = '-activeListingsOnly';

/** Suffix for a second search without the filter for the length of sits. The filter page shows its counts as bars. */
export const DURATION_SEARCH_TYPE_SUFFIX = '-durationInDays';

const COUNTED_SAVED_SEARCH = new RegExp(`^${LISTINGS_RECOMMENDATION.savedSearch}(\\d+)$`);

/** The id of a saved search, if the search of this type only counts its new results. */
export const countedSavedSearch = (searchType: unknown) => COUNTED_SAVED_SEARCH.exec(String(searchType))?.[1];

/** The search type of the favourites, both listings and profiles. */
export const FAVOURITE_SEARCH_TYPE = 'favourite';

/**
 * How a group may be shown.
 * @public
 */
export const RECOMMENDATION_VIEW_TYPE = {
  list: 'list',
  group: 'group',
  featured: 'featured',
  information: 'information',
  card: 'card',
} as const;
