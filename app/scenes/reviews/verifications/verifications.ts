/*
 * Defines the kinds of verification and turns a profile into the ordered list of those it has.
 */
import type { CompletedVerifications, Profile } from '../../../model/records/profiles';

export type CheckType = keyof CompletedVerifications;
export type SocialType = 'airbnb' | 'linkedin';

/**
 * The optional undefined lets code read platformId on either kind and tell them apart by it.
 */
export type Verification =
  { verification: CheckType; platformId?: undefined } | { verification: SocialType; platformId: string };

/**
 * The order here is the order on the page.
 */
const CHECKS: readonly CheckType[] = [
  'hasVerifiedCriminalBackgroundCheck',
  'hasVerifiedIdCheck',
  'hasVerifiedEmail',
  'hasVerifiedPhone',
];
const PLATFORMS: readonly SocialType[] = ['airbnb', 'linkedin'];

export const VERIFICATIONS_PROVIDED_BY_EVIDENT: readonly CheckType[] = [
  'hasVerifiedCriminalBackgroundCheck',
  'hasVerifiedIdCheck',
];

/** The checks that a sitter has passed, the strongest first, then their profiles on other platforms. */
export const verificationsOf = ({
  completedVerifications,
  socialVerifications,
}: Partial<Profile>): Verification[] => [
  ...CHECKS.filter((check) => completedVerifications?.[check]).map((verification) => ({ verification })),
  ...PLATFORMS.flatMap((verification) => {
    // A missing platform and an empty identifier both yield no entry, so a listed platform has an
    // id to link to.
    const platformId = socialVerifications?.[verification]?.platformIdentifier;
    return platformId ? [{ verification, platformId }] : [];
  }),
];
