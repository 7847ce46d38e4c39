import { actions } from '../../../actions/actions';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { confirmationPopup } from '../../../widgets/ConfirmationPopup';

/** `move` takes conversations to the other list. */
export const SECTIONS = {
  inbox: {
    getRows: selectors.getInboxMessages,
    getHasMore: selectors.hasMoreInboxMessages,
    getCursor: selectors.getInboxCursor,
    load: actions.api.messages.load,
    move: actions.app.messages.archiveMessages,
    moveButton: texts.button.archive,
    MovePopup: confirmationPopup('archive', 'small'),
  },
  archive: {
    getRows: selectors.getArchivedMessages,
    getHasMore: selectors.hasMoreArchivedMessages,
    getCursor: selectors.getArchiveCursor,
    load: actions.api.messages.loadArchived,
    move: actions.app.messages.unarchiveMessages,
    moveButton: texts.button.unarchive,
    MovePopup: confirmationPopup('unarchive', 'small'),
  },
};

export type Section = keyof typeof SECTIONS;
