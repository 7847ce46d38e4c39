import { put, select } from 'typed-redux-saga';
import { type Conversation, partiesOf } from '../../../model/conversations';
import { getLastRouteInActiveFlowScene } from '../../../model/navigation/navigationState';
import type { Id, Side } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { sides } from '../sides';

export function* getShownConversation() {
  const shown = getLastRouteInActiveFlowScene(yield* select(selectors.app.getNavigation));
  return shown?.routeName === 'Conversation' ? partiesOf(shown.params as Conversation) : null;
}

/** Whether this conversation is on screen. */
function* isShown(side: Side, contactId: Id | undefined) {
  const shown = yield* getShownConversation();
  return shown?.side === side && shown.contactId === String(contactId);
}

/**
 * Reloads a conversation only if it is on screen, because loading it marks it as read on the server. The others load
 * when they are opened.
 */
export function* refreshShownThread(side: Side, contactId: Id | undefined) {
  if (!contactId || !(yield* isShown(side, contactId))) return;
  yield* put(sides[side].app.refreshConversation({ data: { contactId: String(contactId) } }));
}
