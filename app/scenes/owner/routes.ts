/*
 * Maps the name of each owner scene to a function that returns the component for it. The function
 * gives the component itself, not a rendered element, so the caller decides when and with which
 * params to render it.
 */
import type { SceneRoutes } from '../sceneRoutes';
import { AssignmentConversation } from './AssignmentConversation/AssignmentConversation';
import { DatesEdit } from './dates/DatesEdit';
import { DatesInvite } from './dates/DatesInvite';
import { DatesNew } from './dates/DatesNew';
import { DatesNewPrivateInvitation } from './dates/DatesNewPrivateInvitation';
import { DatesNewPublicInvitation } from './dates/DatesNewPublicInvitation';
import { Listing } from './Listing';
import { ListingDetails } from './ListingDetails';
import { ListingReminders } from './ListingReminders';
import { Listings } from './Listings';
import { OwnerAssignment } from './OwnerAssignment/OwnerAssignment';
import { OwnerListingSelect } from './OwnerListingSelect';
import { PastSitters } from './PastSitters';

/**
 * A component is read when its function is called, not while this object is built. If scenes
 * import one another in a circle, an import may still be unset at that earlier moment.
 */
export const ownerRoutes: SceneRoutes<'owner'> = {
  DatesNew: () => DatesNew,
  DatesNewPublicInvitation: () => DatesNewPublicInvitation,
  DatesNewPrivateInvitation: () => DatesNewPrivateInvitation,
  DatesEdit: () => DatesEdit,
  DatesInvite: () => DatesInvite,
  Listings: () => Listings,
  Listing: () => Listing,
  ListingDetails: () => ListingDetails,
  ListingReminders: () => ListingReminders,
  OwnerListingSelect: () => OwnerListingSelect,
  AssignmentConversation: () => AssignmentConversation,
  OwnerAssignment: () => OwnerAssignment,
  PastSitters: () => PastSitters,
};
