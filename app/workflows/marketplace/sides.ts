import { actions, settings } from '../../actions/actions';
import type { ApiDone } from '../../actions/actionTypes';
import type { Side } from '../../model/records/common';
import { selectors } from '../../selectors/selectors';

/** The actions and selectors of each side, for tasks that work alike for owners and sitters. */
export const sides = {
  owner: {
    api: actions.api.owner,
    app: actions.app.owner,
    settings: settings.owner,
    getPastSits: selectors.getOwnerPastAssignments,
    getPastSitsCursor: selectors.getOwnerPastAssignmentsCursor,
    getThread: selectors.getOwnerConversation,
    getNewestLoadedMessageId: selectors.getOwnerNewestLoadedMessageId,
  },
  sitter: {
    api: actions.api.sitter,
    app: actions.app.sitter,
    settings: settings.sitter,
    getPastSits: selectors.getSitterProfilePastAssignments,
    getPastSitsCursor: selectors.getSitterPastAssignmentsCursor,
    getThread: selectors.getSitterConversation,
    getNewestLoadedMessageId: selectors.getSitterNewestLoadedMessageId,
  },
} as const;

/** The side on which the member has loaded the thread. */
export const sideOfThread = ({ apiAction }: Pick<ApiDone, 'apiAction'>): Side =>
  apiAction === settings.owner.loadConversations ? 'owner' : 'sitter';
