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

function* isShown(side: Side, contactId: Id | undefined) {
  const shown = yield* getShownConversation();
  return shown?.side === side && shown.contactId === String(contactId);
}

/** Whoever loads a thread has read it. So only the one on the screen is brought up to date, any other when it shows. */
export function* refreshShownThread(side: Side, contactId: Id | undefined) {
  if (!contactId || !(yield* isShown(side, contactId))) return;
  yield* put(sides[side].app.refreshConversation({ data: { contactId: String(contactId) } }));
}
