import { actionsSettings, settings } from '../../../actions/actions';
import type { ServerAssignment } from '../../../model/records/payloads';

/**
 * Owners and sitters do much alike, each through requests of their own. `contactKey` names the other party in
 * records and in the data of app actions.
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
