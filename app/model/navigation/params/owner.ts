import type { Id } from '../../records/common';
import type { InvitationParams, ListingDetailsParams, NoParams, SitParams } from './common';
import type { GuideParams } from './guide';

export interface OwnerParams {
  /** The scene adds the id of the chosen listing to `sceneProps`, as `id` and as `listingId`. */
  Listings:
    | {
        /** "Listing" unless given. */
        forwardScene?: 'Listing' | 'ListingReminders';
        sceneProps?: undefined;
      }
    | { forwardScene: 'OwnerWelcomeGuide'; sceneProps?: Omit<GuideParams['OwnerWelcomeGuide'], 'listingId'> };
  Listing: { id: Id };
  ListingDetails: ListingDetailsParams;
  ListingReminders: {
    /** The listing's id. */
    id: Id;
  };
  /** The scene adds the id of the chosen listing to `nextSceneParams`, as `listingId`. */
  OwnerListingSelect: {
    /** The owner's first listing. The scene doesn't read it, and preselects none. */
    listingId?: Id;
    title?: string;
    message?: string;
    buttonMessage?: string;
  } & (
    | { nextScene: 'DatesNew'; nextSceneParams?: undefined }
    | {
        nextScene: 'InvitationAssignmentsSelect' | 'DatesNewPublicInvitation' | 'DatesNewPrivateInvitation';
        nextSceneParams: Omit<InvitationParams, 'listingId'>;
      }
  );
  OwnerAssignment: SitParams & {
    /** Passed on to the welcome guide. */
    assignmentType?: GuideParams['OwnerWelcomeGuide']['assignmentType'];
  };
  PastSitters: NoParams;
  DatesNew: {
    /** The owner's first listing unless given. */
    listingId?: Id;
  };
  DatesNewPublicInvitation: InvitationParams;
  DatesNewPrivateInvitation: InvitationParams;
  DatesEdit: SitParams & {
    /** Whether the dates may be deleted; true unless given. */
    deleteEnabled?: boolean;
  };
  DatesInvite: InvitationParams;
  AssignmentConversation: SitParams;
}
