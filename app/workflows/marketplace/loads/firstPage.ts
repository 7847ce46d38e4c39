import { call, delay, race, select, take } from 'typed-redux-saga';
import { ACTIONS_CONFIG_CACHE, type ApiAction } from '../../../actions/actionTypes';
import { areLoadsInvalidatedSince } from '../../../actions/requests/invalidation';
import { SECOND } from '../../../model/dates';
import { selectors } from '../../../selectors/selectors';
import { lockFlow } from './lock';

const getSendingTime = (load: ApiAction) => select(selectors.app.getSendingTime, load);

function* waitForReply(load: ApiAction) {
  const done = ACTIONS_CONFIG_CACHE.get(load.type)?.DONE;
  while (yield* getSendingTime(load)) yield* take(done);
}

/**
 * Reloads a list after news. If the list `isBlank` and its first page is in flight, waits for that page, ten seconds at most, and
 * then runs `reloadLater` once for all news since. Another request would supersede the first page, so the list would show nothing
 * as long as a contact goes on writing. A first page that is out of date isn't worth waiting for.
 */
export function* reloadAfterFirstPage(
  firstPage: ApiAction,
  isBlank: boolean,
  reload: () => Generator,
  reloadLater = reload,
) {
  const sentAt = yield* getSendingTime(firstPage);
  if (!isBlank || !sentAt || areLoadsInvalidatedSince(sentAt, 'other')) return yield* reload();
  const lock = lockFlow(firstPage.type, firstPage.data.contactId);
  if (!lock) return;
  try {
    yield* race({ arrived: call(waitForReply, firstPage), late: delay(10 * SECOND) });
  } finally {
    lock.delete();
  }
  yield* reloadLater();
}
