import { isPauseLimitReached, PAUSE_APPLICATIONS_LIMIT } from '../../../model/applicationGroups';
import type { Assignment } from '../../../model/records/assignments';
import type { OwnerListing } from '../../../model/records/listings';
import { images } from '../../../texts/assets';
import { texts } from '../../../texts/texts';

/** "pending": the listing isn't published yet. "invites": the dates are private. */
export function kindOfDates(sit: Assignment, listings: readonly OwnerListing[]) {
  const listing = listings.find(({ id }) => id === sit.listingId);
  // A listing that could not be loaded may well be published.
  if (listing && !listing.publishedDate) return 'pending';
  return sit.isPrivate ? 'invites' : 'open';
}

/** One picture for each of the first applicants. The server lists only existing photos, so the others get a placeholder. */
export const getAvatarPhotosStack = ({ pendingApplicationsCount, applicantAvatarPhotoIds }: Assignment) =>
  Array.from({ length: Math.min(pendingApplicationsCount ?? 0, PAUSE_APPLICATIONS_LIMIT) }, (_, place) => {
    const publicId = applicantAvatarPhotoIds?.[place];
    return publicId ? { publicId } : images.placeholderProfile;
  });

export function applicantsCaption(sit: Assignment) {
  if (!sit.isReviewing) return texts.format(texts.title.applicantsCount, sit.pendingApplicationsCount ?? 0);
  return isPauseLimitReached(sit) ? texts.label.chooseASitter : texts.label.paused;
}
