import { actions, settings } from '../../actions/actions';
import { selectors } from '../../selectors/selectors';

/** What a rule that owners and sitters share needs of each. */
export const sides = {
  owner: {
    api: actions.api.owner,
    app: actions.app.owner,
    settings: settings.owner,
    getPastSits: selectors.getOwnerPastAssignments,
    getNewestLoadedMessageId: selectors.getOwnerNewestLoadedMessageId,
  },
  sitter: {
    api: actions.api.sitter,
    app: actions.app.sitter,
    settings: settings.sitter,
    getPastSits: selectors.getSitterProfilePastAssignments,
    getNewestLoadedMessageId: selectors.getSitterNewestLoadedMessageId,
  },
} as const;
