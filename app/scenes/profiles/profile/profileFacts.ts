import { isCouple } from '../../../model/profiles';
import type { Profile } from '../../../model/records/profiles';
import { texts } from '../../../texts/texts';

type Facts = Partial<Profile>;

/**
 * The average score of the reviews or, without any, of the references. Null if neither have a score. `count` includes
 * both.
 */
export function ratingOf(profile: Facts) {
  const reviews = profile.reviewsCount ?? 0;
  const references = profile.referencesCount ?? 0;
  const count = reviews + references;
  if (reviews && profile.reviewsAverageScore)
    return { icon: 'review', score: profile.reviewsAverageScore, count };
  if (references && profile.referencesAverageScore)
    return { icon: 'reference', score: profile.referencesAverageScore, count };
  return null;
}

/** The label of the highest check that the sitter has passed. */
export function verificationLabel({ completedVerifications }: Facts) {
  const checks = ['hasVerifiedCriminalBackgroundCheck', 'hasVerifiedIdCheck'] as const;
  const passed = checks.find((check) => completedVerifications?.[check]);
  return passed && texts.scene.profileVerifications.actionListItems[passed];
}

export function occupationText(profile: Facts) {
  const own = profile.occupation;
  const partners = isCouple(profile) ? profile.partner?.occupation : undefined;
  return own && partners ? texts.format(texts.text.occupations, own, partners) : own || partners;
}
