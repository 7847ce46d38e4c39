import { delay, put, race, take, takeEvery } from 'typed-redux-saga';
import { actions, actionsSettings, settings } from '../../../actions/actions';
import type { ApiActionSettings, ApiDone } from '../../../actions/actionTypes';
import { runAfter } from '../../../actions/requests/handleAction';
import { areLoadsInvalidatedSince } from '../../../actions/requests/invalidation';
import { instant, SECOND } from '../../../model/dates';
import { isAboutMessage, isSuggestion } from '../../../model/notifications';
import type { ListReply } from '../../../store/helpers';
import { markAllOutdated, reloadTopScene } from './missing';

/** A message, an entry of the inbox or a notification. */
type Row = { type?: string; sendDate?: string; sentBy?: string };

const { messages, notifications, owner, sitter } = settings;
const loadsAtStart: ApiActionSettings[] = [messages.load, notifications.load];

/**
 * Detects news that no push has announced: a loaded message or notification that is newer than all loaded before. The member's
 * own messages and suggestions aren't news. Everything becomes out of date, unless that has happened since a second before the
 * request. If the news may be a decision, it doesn't count that a message has done so, because that didn't repeat the loads in
 * flight.
 */
export function* watchNews() {
  /** When the newest row was sent, in ms. */
  let newest = 0;
  /** The first end of each of these loads isn't news, even if it has failed. The app sends them when a member enters. */
  let expected = new Set(loadsAtStart);
  yield* takeEvery(actionsSettings.app.logout.REQUEST, () => {
    newest = 0;
    expected = new Set(loadsAtStart);
  });

  function* noticeNews({ apiAction, data, requestedAt }: ApiDone<ListReply<Row>>) {
    const isFirst = expected.delete(apiAction);
    const news = (data?.results ?? []).filter(
      ({ type, sendDate, sentBy }) => sentBy !== 'me' && !isSuggestion(type) && instant(sendDate) > newest,
    );
    newest = Math.max(newest, ...news.map(({ sendDate }) => instant(sendDate)));
    const isMessage = news.every(({ type }) => isAboutMessage(type));
    if (isFirst || !news.length || areLoadsInvalidatedSince(requestedAt - SECOND, isMessage)) return;
    markAllOutdated(isMessage);
    yield* reloadTopScene(isMessage);
  }
  yield* runAfter([...loadsAtStart, owner.loadConversations, sitter.loadConversations], () => noticeNews);
}

const waitForMessage = () => take(actionsSettings.app.reloadAfterMessage.REQUEST);

/** Ends once no message has come for ten seconds. Returns whether there was any before. */
function* waitForPause() {
  let hasMessage = false;
  while ((yield* race({ message: waitForMessage(), pause: delay(10 * SECOND) })).message) hasMessage = true;
  return hasMessage;
}

/**
 * Reloads the scene on top at the first message. If more follow, reloads it again once none has come for ten seconds. Otherwise
 * the reloads during a lively chat would delay the member's own message on a slow line.
 */
export function* reloadAfterMessages() {
  while (true) {
    yield* waitForMessage();
    do {
      yield* put(actions.app.loadMissing({ data: { withRejected: true } }));
    } while (yield* waitForPause());
  }
}
