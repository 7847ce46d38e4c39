import type { Id } from '../../records/common';
import type { Pet } from '../../records/listings';
import type { ListingDetailsParams, NoParams } from './common';

export interface ProfilesParams {
  SitterProfile: NoParams;
  SitterOwnerListing: {
    /** The listing's id. */
    id: Id;
    /** Hides the bar with the dates and the button to apply. */
    disableAssignmentSelector?: boolean;
    /** Hides the row that leads to the feedback of past sitters. */
    disableFeedbacksAndSitters?: boolean;
  };
  SitterOwnerListingPet: Pet & {
    /** Lets the page load the pet itself, so that it stays up to date during a sit. */
    listingId?: Id;
  };
  SitterOwnerListingDetails: ListingDetailsParams;
  OwnerSitterProfile: {
    /** The profile's id. */
    id: Id;
    /** Hides the bar for inviting the sitter. */
    disableInvitation?: boolean;
  };
  OwnerListingPet: Pet;
}
