import type { Marketplace } from '../marketplace/marketplace';
import type { Availability, Profile } from '../marketplace/records';
import { userOf } from './account';
import { kindOf, scoreOf, sitInProfile } from './sits';

const mean = (scores: number[]): number | undefined =>
  scores.length === 0
    ? undefined
    : Math.round((scores.reduce((sum, score) => sum + score, 0) / scores.length) * 10) / 10;

export const pastSitsOf = (marketplace: Marketplace, profileId: string) =>
  marketplace.sits
    .where((sit) => sit.profileId === profileId && sit.endDate < marketplace.clock.today())
    .sort((a, b) => b.startDate.localeCompare(a.startDate));

/** A sitter's scores and counts. Searches can sort by them. */
export const reputationOf = (marketplace: Marketplace, profile: Profile) => {
  const reviews = pastSitsOf(marketplace, profile.id).flatMap(({ review }) => review ?? []);
  return {
    reviewsCount: reviews.length,
    reviewsAverageScore: mean(reviews.map(scoreOf)),
    referencesCount: profile.references.length,
    referencesAverageScore: mean(profile.references.map(scoreOf)),
  };
};

/** The periods that the sitter has entered, and the confirmed sits, during which the sitter is always busy. */
export const availabilitiesOf = (marketplace: Marketplace, profile: Profile): Availability[] => {
  const today = marketplace.clock.today();
  const sits = marketplace.sits.where((sit) => sit.profileId === profile.id && sit.endDate >= today);
  return [
    ...profile.availabilities,
    ...sits.map(({ id, startDate, endDate }) => ({ id, startDate, endDate, isAvailable: false })),
  ];
};

const periods = (availabilities: Availability[], wanted: boolean) =>
  availabilities
    .filter(({ isAvailable }) => isAvailable === wanted)
    .map(({ id, startDate, endDate }) => ({ id, startDate, endDate }));

export const profileOf = (marketplace: Marketplace, profile: Profile) => {
  const { sitterId, availabilities: _ownPeriods, animals, localAttractions, countries, ...own } = profile;
  const availabilities = availabilitiesOf(marketplace, profile);
  const hasIdCheck = profile.verificationLevel !== 'basic';
  const hasBackgroundCheck = profile.verificationLevel === 'enhanced';
  return {
    ...own,
    user: userOf(marketplace, marketplace.members.get(sitterId)),
    preferences: { localAttractions, countries },
    animalExperience: animals.map(kindOf),
    availableDates: periods(availabilities, true),
    unavailableDates: periods(availabilities, false),
    completedVerifications: {
      hasVerifiedEmail: true,
      hasVerifiedPhone: true,
      hasVerifiedIdCheck: hasIdCheck,
      hasVerifiedCriminalBackgroundCheck: hasBackgroundCheck,
    },
    ...reputationOf(marketplace, profile),
    assignments: pastSitsOf(marketplace, profile.id).map((sit) => sitInProfile(marketplace, sit)),
  };
};
