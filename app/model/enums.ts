/**
 * The marketplace's vocabulary, with the values that the server sends and accepts. Each table is a value and,
 * under the same name, the type of its values.
 */
type ValueOf<Table> = Table[keyof Table];

export const MembershipType = { OWNER: 'homeowner', SITTER: 'housesitter', COMBINED: 'combined' } as const;
export type MembershipType = ValueOf<typeof MembershipType>;

/** @public */
export const MembershipStatus = {
  ANONYMOUS: 'anonymous',
  PARTIAL: 'partial',
  MEMBER: 'member',
  EXPIRED: 'expired',
} as const;

/** @public */
export const MembershipPaidStatus = { PAID: 'paid', NOT_PAID: 'not paid', EXPIRED: 'expired' } as const;

/**
 * The kinds of purchases, by their effect on the membership.
 * @public
 */
export const MembershipState = {
  NEW_HOMEOWNER: 'new_homeowner',
  NEW_HOUSESITTER: 'new_housesitter',
  NEW_COMBINED: 'new_combined',
  EXPIRED_HOMEOWNER: 'expired_homeowner',
  EXPIRED_HOUSESITTER: 'expired_housesitter',
  EXPIRED_COMBINED: 'expired_combined',
  RENEW_HOMEOWNER: 'renew_homeowner',
  RENEW_HOUSESITTER: 'renew_housesitter',
  RENEW_COMBINED: 'renew_combined',
  UPGRADE_FROM_HOMEOWNER: 'upgrade_from_homeowner',
  UPGRADE_FROM_HOUSESITTER: 'upgrade_from_housesitter',
  DOWNGRADE_TO_HOMEOWNER: 'downgrade_to_homeowner',
  DOWNGRADE_TO_HOUSESITTER: 'downgrade_to_housesitter',
  UPGRADE_FROM_TRANSACTIONAL_HOMEOWNER: 'upgrade_from_transactional_homeowner',
  TRIAL_HOMEOWNER: 'trial_homeowner',
  TRIAL_HOUSESITTER: 'trial_housesitter',
  TRIAL_COMBINED: 'trial_combined',
  UPGRADE_FROM_CLASSIC: 'upgrade_from_classic',
  UPGRADE_FROM_TIER: 'upgrade_from_tier',
  DOWNGRADE_CATCH_ALL: 'downgrade_catch_all',
} as const;

export const MembershipStateClass = {
  NEW: 'new',
  EXPIRED: 'expired',
  RENEW: 'renew',
  UPGRADE: 'upgrade',
  DOWNGRADE: 'downgrade',
  UPGRADE_TRANSACTIONAL: 'upgrade_transactional',
  TRIAL: 'trial',
} as const;

/** The order is that in which requests for plans list the tiers. */
export const PlanTiers = {
  CLASSIC: 'classic',
  BASIC: 'basic',
  STANDARD: 'standard',
  PREMIUM: 'premium',
} as const;
export type PlanTier = ValueOf<typeof PlanTiers>;

export const VerificationStatus = {
  NOT_REQUESTED: 'not_requested',
  REQUESTED: 'requested',
  PENDING: 'pending',
  VERIFIED: 'verified',
} as const;
export type VerificationStatus = ValueOf<typeof VerificationStatus>;

export const VerificationLevel = { BASIC: 'basic', STANDARD: 'standard', ENHANCED: 'enhanced' } as const;
export type VerificationLevel = ValueOf<typeof VerificationLevel>;

export const Gender = { MALE: 'male', FEMALE: 'female' } as const;
export type Gender = ValueOf<typeof Gender>;

export const Animal = {
  CAT: 'cat',
  DOG: 'dog',
  REPTILE: 'reptile',
  HORSE: 'horse',
  FISH: 'fish',
  POULTRY: 'poultry',
  FARMANIMAL: 'farm animal',
  BIRD: 'bird',
  SMALLPET: 'small pet',
} as const;
export type Animal = ValueOf<typeof Animal>;

export const AnimalId = {
  CAT: 1,
  DOG: 2,
  REPTILE: 3,
  HORSE: 4,
  FISH: 5,
  POULTRY: 6,
  FARMANIMAL: 7,
  BIRD: 8,
  SMALLPET: 9,
} as const satisfies Record<keyof typeof Animal, number>;

export const HomeType = { HOUSE: 'house', APARTMENT: 'apartment' } as const;
export type HomeType = ValueOf<typeof HomeType>;

export const LocalAttraction = {
  COUNTRYSIDE: 'countryside',
  CITY: 'city',
  BEACH: 'beach',
  MOUNTAIN: 'mountain',
} as const;
export type LocalAttraction = ValueOf<typeof LocalAttraction>;

/** The server's values. A stored listing has "highSpeed" in place of "high speed". */
export const WifiAvailable = { NONE: 'none', BASIC: 'basic', HIGHSPEED: 'high speed' } as const;
export type WifiAvailable = ValueOf<typeof WifiAvailable>;

/**
 * The groups by which the server can count the results of a search. The number of a geohash facet is the
 * length of the geohash.
 */
export const Facet = {
  GLOBAL: 'global',
  COUNTRY: 'country',
  ADMIN1: 'admin1',
  ADMIN2: 'admin2',
  PLACE: 'place',
  ANIMAL: 'animal',
  GEOHASH1: 'geohash1',
  GEOHASH2: 'geohash2',
  GEOHASH3: 'geohash3',
  GEOHASH4: 'geohash4',
  GEOHASH5: 'geohash5',
  GEOHASH6: 'geohash6',
  GEOHASH7: 'geohash7',
  GEOBOUNDS: 'geoBounds',
} as const;
export type Facet = ValueOf<typeof Facet>;

/** Levels of the sitemap of places. */
export const Sitemap = {
  COUNTRY: 'countries',
  ADMIN1: 'regions',
  ADMIN2: 'counties',
  PLACE: 'cities',
} as const;
export type Sitemap = ValueOf<typeof Sitemap>;

/**
 * The stops of the slider for the length of a sit, as the number of days that filters store. The last stop means no upper
 * limit, which is stored as 0. `DurationKeys` has, at the same index, the key of the stop's label and of its facet.
 */
export const DurationInDays = [1, 3, 7, 14, 28, 168, 0] as const;
export const DurationKeys = [
  'no-limit',
  '3-days',
  '4-7-days',
  '1-2-weeks',
  '2-4-weeks',
  '1-6-months',
  '6-months',
] as const;
