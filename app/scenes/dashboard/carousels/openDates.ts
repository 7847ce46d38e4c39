import { isPauseLimitReached, PAUSE_APPLICATIONS_LIMIT } from '../../../model/applicationGroups';
import type { Assignment } from '../../../model/records/assignments';
import type { OwnerListing } from '../../../model/records/listings';
import { images } from '../../../texts/assets';
import { texts } from '../../../texts/texts';

/** "pending" dates wait for their listing to be published; "invites" are the private ones. */
export function kindOfDates(sit: Assignment, listings: readonly OwnerListing[]) {
  const listing = listings.find(({ id }) => id === sit.listingId);
  // Of a listing that could not be loaded nobody can say that it isn't published.
  if (listing && !listing.publishedDate) return 'pending';
  return sit.isPrivate ? 'invites' : 'open';
}

/** One picture for each of the first applicants; the server names only the photos that exist. */
export const getAvatarPhotosStack = ({ pendingApplicationsCount, applicantAvatarPhotoIds }: Assignment) =>
  Array.from({ length: Math.min(pendingApplicationsCount ?? 0, PAUSE_APPLICATIONS_LIMIT) }, (_, place) => {
    const publicId = applicantAvatarPhotoIds?.[place];
    return publicId ? { publicId } : images.placeholderProfile;
  });

export function applicantsCaption(sit: Assignment) {
  if (!sit.isReviewing) return texts.format(texts.title.applicantsCount, sit.pendingApplicationsCount ?? 0);
  return isPauseLimitReached(sit) ? texts.label.chooseASitter : texts.label.paused;
}
