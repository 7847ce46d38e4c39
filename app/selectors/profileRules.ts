import { parseDate } from '../model/dates';
import type { CompletedVerifications } from '../model/records/profiles';

/** Ids of countries in the GeoNames gazetteer. Account settings contain the same ids. */
export const geoNamesCountryCodes = { US: '6252001' } as const;

interface Applicant {
  profile: { completedVerifications?: CompletedVerifications } | undefined;
  memberBillingCountryCode: string | undefined;
  /** If false, a verified e-mail address and phone number are enough. */
  isEvidentChecksEnabled?: boolean;
}

/** Whether a sitter is verified far enough to apply for a sit, or to accept an invitation to one. */
export function hasRequiredVerifications({
  profile,
  memberBillingCountryCode,
  isEvidentChecksEnabled = true,
}: Applicant): boolean {
  const verified = profile?.completedVerifications ?? {};
  if (isEvidentChecksEnabled) {
    const isFromUS = memberBillingCountryCode === geoNamesCountryCodes.US;
    if (!verified.hasVerifiedIdCheck) return false;
    if (isFromUS && !verified.hasVerifiedCriminalBackgroundCheck) return false;
  }
  return Boolean(verified.hasVerifiedEmail && verified.hasVerifiedPhone);
}

interface Sendable {
  sentAt?: string;
}

/** Compares by `sentAt`, latest first. Items that were never sent come last. */
export const orderBySentAtMostToLeastRecent = (a: Sendable, b: Sendable): number => {
  const sentAt = (item: Sendable) =>
    item.sentAt ? parseDate(item.sentAt).getTime() : Number.NEGATIVE_INFINITY;
  return sentAt(b) - sentAt(a) || 0;
};
