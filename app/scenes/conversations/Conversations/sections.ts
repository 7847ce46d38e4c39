import { actions } from '../../../actions/actions';
import { lists } from '../../../selectors/lists';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { confirmationPopup } from '../../../widgets/ConfirmationPopup';

/** `move` moves conversations to the other section. */
export const SECTIONS = {
  inbox: {
    getRows: selectors.getInboxMessages,
    list: lists.inbox,
    load: actions.api.messages.load,
    move: actions.app.messages.archiveMessages,
    moveButton: texts.button.archive,
    MovePopup: confirmationPopup('archive', 'small'),
  },
  archive: {
    getRows: selectors.getArchivedMessages,
    list: lists.archive,
    load: actions.api.messages.loadArchived,
    move: actions.app.messages.unarchiveMessages,
    moveButton: texts.button.unarchive,
    MovePopup: confirmationPopup('unarchive', 'small'),
  },
};

export type Section = keyof typeof SECTIONS;
