/*
 * Turns a profile as the server sends it into the single shape that the app stores, with missing
 * lists replaced by empty ones. Nested parts go through helpers for the partner, preferences,
 * animals, assignments and sitter fields. The sitter fields are spread last, so they win over a
 * profile field of the same name. A search result takes another route: it is merged over a profile
 * that is already stored instead of being converted in full.
 */
import type { SitterFields } from '../records/members';
import type { ServerCountry, ServerProfile } from '../records/payloads';
import type { FavouriteCountry, Partner, Profile } from '../records/profiles';
import { capitalizeAll } from '../strings';
import { getAnimals } from './animals';
import { getAssignment } from './assignments';
import { getSitter } from './members';
import { type AllFields, normaliser } from './normaliser';

/**
 * A nested `partner` wins as a whole: once it is there, the flat fields aren't consulted, even for
 * values it lacks. Otherwise the flat fields make up the partner, so an object comes back even if
 * all of them are undefined, and its presence alone doesn't show that there is a partner.
 */
const getPartner = (profile: ServerProfile): Partner =>
  profile.partner
    ? { ...profile.partner, firstName: capitalizeAll(profile.partner.firstName) }
    : {
        firstName: capitalizeAll(profile.partnerFirstName),
        sex: profile.partnerSex,
        birthDate: profile.partnerBirthDate,
        occupation: profile.partnerOccupation,
        occupationType: profile.partnerOccupationType,
      };

/**
 * Name and slug fall back separately, so a country sent with `name` and `countrySlug` still gets
 * both.
 */
const getCountry = (country: ServerCountry): FavouriteCountry => ({
  countryName: country.countryName ?? country.name,
  countrySlug: country.countrySlug ?? country.slug,
});

/**
 * Nested and flat preferences are never mixed: an empty `preferences` object gives two empty
 * lists, even if the profile has flat `countries`.
 */
function getPreferences({ preferences, ...profile }: ServerProfile) {
  const { localAttractions } = preferences ?? profile;
  // On a flat profile an empty `countries` still wins over `favouriteCountries`, because `??`
  // moves on only from null or undefined.
  const countries = preferences ? preferences.countries : (profile.countries ?? profile.favouriteCountries);
  return {
    localAttractions: localAttractions ?? [],
    favouriteCountries: countries?.map(getCountry) ?? [],
  };
}

/**
 * Sets apart the keys that the object below doesn't list outright, because they arrive through
 * spreads.
 */
type StoredProfile = AllFields<Profile, keyof SitterFields | 'availableDates' | 'unavailableDates'>;

export const getProfile = normaliser((profile: ServerProfile): StoredProfile => {
  // Absent dates leave their key out altogether instead of setting it to undefined, so spreading
  // the result over another profile doesn't wipe the dates there.
  const { travellingWithChildren, availableDates, unavailableDates } = profile;
  return {
    id: profile.id,
    title: profile.title,
    introduction: profile.introduction,
    motivation: profile.motivation,
    location: profile.location,
    sex: profile.sex,
    birthDate: profile.birthDate,
    occupation: profile.occupation,
    occupationType: profile.occupationType,
    experience: profile.experience,
    hasExperience: profile.hasExperience,
    relevantExperience: profile.relevantExperience,
    verificationLevel: profile.verificationLevel,
    socialVerifications: profile.socialVerifications,
    references: profile.references,
    referencesCount: profile.referencesCount,
    referencesAverageScore: profile.referencesAverageScore,
    reviewsCount: profile.reviewsCount,
    reviewsAverageScore: profile.reviewsAverageScore,
    completedSteps: profile.completedSteps,
    isIncomplete: profile.isIncomplete,
    isPartiallyFilled: profile.isPartiallyFilled,
    partner: getPartner(profile),
    children: travellingWithChildren ?? profile.childrenAgeGroupsList ?? [],
    withChildren: Boolean(travellingWithChildren || profile.withChildren),
    policeCheck: profile.policeCheck ?? { type: profile.policy, issueDate: profile.policeCheckDate },
    ...getPreferences(profile),
    // Sits inside a profile may lack the profile itself.
    pastAssignments: (profile.assignments ?? []).map((sit) =>
      getAssignment({ ...sit, profile: sit.profile ?? profile }),
    ),
    animals: getAnimals(profile.animalExperience ?? profile.animals ?? []),
    photos: profile.photos ?? [],
    mainPhoto: profile.photos?.[0],
    videos: profile.videos ?? [],
    completedVerifications: profile.completedVerifications ?? {},
    ...(availableDates && { availableDates }),
    ...(unavailableDates && { unavailableDates }),
    ...getSitter(profile.user),
  };
});

/** Updates a stored profile from a search result, which has only a few of the fields. */
export const updateProfileFromPartialResponse = (stored: Profile, partial: ServerProfile): Profile => ({
  ...stored,
  location: { ...stored.location, ...partial.location },
  photos: partial.photos ?? stored.photos,
  referencesAverageScore: partial.referencesAverageScore,
  referencesCount: partial.referencesCount,
  reviewsAverageScore: partial.reviewsAverageScore,
  reviewsCount: partial.reviewsCount,
  ...getSitter(partial.user),
});
