import { actions, settings } from '../../actions/actions';
import type { ApiDone } from '../../actions/actionTypes';
import type { Side } from '../../model/records/common';
import { selectors } from '../../selectors/selectors';

/** What a rule that owners and sitters share needs of each. */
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

/** On which side the member has asked for a thread. */
export const sideOfThread = ({ apiAction }: Pick<ApiDone, 'apiAction'>): Side =>
  apiAction === settings.owner.loadConversations ? 'owner' : 'sitter';
