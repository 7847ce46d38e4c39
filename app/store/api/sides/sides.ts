import { actionsSettings, settings } from '../../../actions/actions';
import type { ServerAssignment } from '../../../model/records/payloads';

/**
 * Owners and sitters do many of the same things, but each side has its own requests and actions. `contactKey` is the field that
 * has the other member's id, in records and in the data of app actions.
 */
export const sideRequests = {
  owner: {
    name: 'owner',
    api: settings.owner,
    app: actionsSettings.app.owner,
    contactKey: 'sitterId',
    listedFavourites: settings.search.loadProfilesFavourites,
  },
  sitter: {
    name: 'sitter',
    api: settings.sitter,
    app: actionsSettings.app.sitter,
    contactKey: 'ownerId',
    listedFavourites: settings.search.loadListingsFavourites,
  },
} as const;

export type SideRequests = (typeof sideRequests)[keyof typeof sideRequests];

/** The server splits the confirmed sits by their dates. */
export interface ConfirmedSits {
  current?: readonly ServerAssignment[];
  upcoming?: readonly ServerAssignment[];
  past?: readonly ServerAssignment[];
}
