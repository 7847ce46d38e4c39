import { delay, put, race, take, takeEvery } from 'typed-redux-saga';
import { actions, actionsSettings, settings } from '../../../actions/actions';
import type { ApiActionSettings, ApiDone } from '../../../actions/actionTypes';
import { markAllOutdated } from '../../../actions/mountedLoads';
import { runAfter } from '../../../actions/requests/handleAction';
import { areLoadsInvalidatedSince, type Reason } from '../../../actions/requests/invalidation';
import { instant, SECOND } from '../../../model/dates';
import { isAboutMessage, isSuggestion } from '../../../model/notifications';
import type { ListReply } from '../../../store/helpers';

/** The reason why everything is out of date after a message, decision or other notification of this type. */
export const reasonOf = (type: string | undefined): Reason => (isAboutMessage(type) ? 'message' : 'other');

/** Reloads what is out of date on the scene on top. After a message, this may have to wait for a pause in the chat. */
export const reloadTopScene = (reason: Reason) =>
  put(
    reason === 'message'
      ? actions.app.reloadAfterMessage()
      : actions.app.loadMissing({ data: { withRejected: true } }),
  );

export function* reloadAll() {
  markAllOutdated('other');
  yield* reloadTopScene('other');
}

/** A message, an entry of the inbox or a notification. */
type Row = { type?: string; sendDate?: string; sentBy?: string };

const { messages, notifications, owner, sitter } = settings;
const loadsAtStart: ApiActionSettings[] = [messages.load, notifications.load];

/**
 * Detects news that no push has announced: a loaded message or notification that is newer than those known before. The member's
 * own messages and suggestions aren't news. At news, everything becomes out of date.
 *
 * Nothing is news if everything became out of date after the request, or up to a second before it. If the reason was a message,
 * only messages are ignored, and any other notification is still news.
 */
export function* watchNews() {
  /**
   * Messages up to the date `message` are known, and all other rows up to the date `other`, in ms. A new message raises only
   * `message`. Otherwise it would hide an earlier decision whose push was lost.
   */
  let newest = { message: 0, other: 0 };
  /** The first end of each of these loads isn't news, even if it has failed. The app sends them when a member enters. */
  let expected = new Set(loadsAtStart);
  yield* takeEvery(actionsSettings.app.logout.REQUEST, () => {
    newest = { message: 0, other: 0 };
    expected = new Set(loadsAtStart);
  });

  function raise(reason: Reason, rows: readonly Row[]) {
    // A row without a readable date doesn't count.
    newest[reason] = Math.max(newest[reason], ...rows.map(({ sendDate }) => instant(sendDate) || 0));
  }

  function* noticeNews({ apiAction, data, requestedAt }: ApiDone<ListReply<Row>>) {
    const isJustInvalidated = (reason: Reason) => areLoadsInvalidatedSince(requestedAt - SECOND, reason);
    const rows = data?.results ?? [];
    // If something other than a message has just made everything out of date, the scene on top reloads anyway.
    if (expected.delete(apiAction) || isJustInvalidated('other')) {
      raise('message', rows);
      raise('other', rows);
      return;
    }
    const news = rows.filter(
      ({ type, sendDate, sentBy }) =>
        sentBy !== 'me' && !isSuggestion(type) && instant(sendDate) > newest[reasonOf(type)],
    );
    const others = news.filter(({ type }) => reasonOf(type) === 'other');
    raise('message', news);
    raise('other', others);
    const reason = others.length ? 'other' : 'message';
    if (!news.length || isJustInvalidated(reason)) return;
    markAllOutdated(reason);
    yield* reloadTopScene(reason);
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
export function* watchMessages() {
  while (true) {
    yield* waitForMessage();
    do {
      yield* put(actions.app.loadMissing({ data: { withRejected: true } }));
    } while (yield* waitForPause());
  }
}
