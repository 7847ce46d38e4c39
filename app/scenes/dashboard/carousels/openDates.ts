import { PAUSE_APPLICATIONS_LIMIT } from '../../../model/applicationGroups';
import type { Assignment } from '../../../model/records/assignments';
import type { OwnerListing } from '../../../model/records/listings';
import { images } from '../../../texts/assets';
import { texts } from '../../../texts/texts';

/** "pending" dates wait for their listing to be published; "invites" are the private ones. */
export function kindOfDates(sit: Assignment, listings: readonly OwnerListing[]) {
  if (!listings.find(({ id }) => id === sit.listingId)?.publishedDate) return 'pending';
  return sit.isPrivate ? 'invites' : 'open';
}

/** One picture for each of the first applicants; the server names only the photos that exist. */
export const getAvatarPhotosStack = ({ pendingApplicationsCount, applicantAvatarPhotoIds }: Assignment) =>
  Array.from({ length: Math.min(pendingApplicationsCount ?? 0, PAUSE_APPLICATIONS_LIMIT) }, (_, place) => {
    const publicId = applicantAvatarPhotoIds?.[place];
    return publicId ? { publicId } : images.placeholderProfile;
  });

export function applicantsCaption({ isReviewing, pendingApplicationsCount }: Assignment) {
  const count = pendingApplicationsCount ?? 0;
  if (!isReviewing) return texts.format(texts.title.applicantsCount, count);
  return count >= PAUSE_APPLICATIONS_LIMIT ? texts.label.chooseASitter : texts.label.paused;
}
