import type { Id } from '../../records/common';
import type { Pet } from '../../records/listings';
import type { ListingDetailsParams, NoParams } from './common';

export interface ProfilesParams {
  SitterProfile: NoParams;
  SitterOwnerListing: {
    /** The listing's. */
    id: Id;
    /** Without the bar of dates and its button to apply. */
    disableAssignmentSelector?: boolean;
    /** Without the row that leads to past sitters' feedback. */
    disableFeedbacksAndSitters?: boolean;
  };
  SitterOwnerListingPet: Pet;
  SitterOwnerListingDetails: ListingDetailsParams;
  OwnerSitterProfile: {
    /** The profile's. */
    id: Id;
    /** Without the bar that invites to a sit. */
    disableInvitation?: boolean;
  };
  OwnerListingPet: Pet;
}
