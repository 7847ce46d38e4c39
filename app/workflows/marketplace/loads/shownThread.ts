import { put, select } from 'typed-redux-saga';
import type { ApiDone } from '../../../actions/actionTypes';
import { isOutdated } from '../../../actions/requests/latestAnswer';
import { isSuccess } from '../../../actions/requests/request';
import { untilLearnt } from '../../../actions/requests/untilLearnt';
import { type Conversation, partiesOf } from '../../../model/conversations';
import { getLastRouteInActiveFlowScene } from '../../../model/navigation/navigationState';
import type { Id, Side } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { sideOfThread, sides } from '../sides';
import { lockFlow } from './lock';
import { catchUpOnThread } from './threads';

/** In ms. Somebody is looking at the page. */
const PAUSE = 10_000;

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

/**
 * Of a quiet load nobody sees that it has failed, only that something is missing, such as the card of what was just
 * decided. While the thread shows, it is loaded as soon as the server answers again.
 */
export function* makeUpForThread(load: ApiDone) {
  const { action, requestData } = load;
  const { contactId } = requestData;
  // Whoever asks what became of a message does so again by themselves.
  const isMissed = action.shadowUpdate && !action.suppressError;
  if (!contactId || !isMissed || isSuccess(load) || isOutdated(load)) return;
  const side = sideOfThread(load);
  const lock = lockFlow('SHOWN_THREAD', `${side} ${contactId}`);
  if (!lock) return;
  try {
    yield* untilLearnt(function* () {
      return !(yield* isShown(side, contactId)) || (yield* catchUpOnThread(side, contactId));
    }, PAUSE);
  } finally {
    lock.delete();
  }
}
