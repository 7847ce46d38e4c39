import { delay, fork, put, race, type SagaGenerator, select, take } from 'typed-redux-saga';
import { ACTIONS_CONFIG_CACHE, type ApiAction } from '../../../actions/actionTypes';
import { areLoadsInvalidatedSince } from '../../../actions/requests/invalidation';
import { WITHOUT_PROGRESS } from '../../../actions/requests/withoutProgress';
import { SECOND } from '../../../model/dates';
import { selectors } from '../../../selectors/selectors';
import type { RootState } from '../../../store/types';
import { lockFlow } from './lock';

/** In ms. After this time without a reply, a first page counts as lost. */
const MAX_TIME_IN_FLIGHT = 12 * SECOND;

/**
 * For how many ms the load is worth waiting for. 0 or less if it isn't in flight, if it counts as lost, or if something other than
 * a message has made it out of date.
 */
function* getTimeLeft(load: ApiAction) {
  const sentAt = yield* select(selectors.app.getSendingTime, load);
  return sentAt && !areLoadsInvalidatedSince(sentAt, 'other') ? sentAt + MAX_TIME_IN_FLIGHT - Date.now() : 0;
}

/**
 * Reloads a list. If the member is waiting for its first page (`isAwaited`) and that page is in flight, it must arrive first. Then
 * `reload` runs, once for all calls since. Otherwise each message would send another request. In the inbox and the notifications,
 * that request would also supersede the first page, so the list would show nothing as long as a contact goes on writing.
 */
export function* reloadAfterFirstPage(firstPage: ApiAction, isAwaited: boolean, reload: () => Generator) {
  let timeLeft = yield* getTimeLeft(firstPage);
  if (!isAwaited || timeLeft <= 0) return yield* reload();
  const lock = lockFlow(firstPage.type, firstPage.data.contactId);
  if (!lock) return;
  const done = ACTIONS_CONFIG_CACHE.get(firstPage.type)?.DONE;
  try {
    while (timeLeft > 0) {
      yield* race({ done: take(done), late: delay(timeLeft) });
      // The member may have opened the list again, which has sent another request for its first page.
      timeLeft = yield* getTimeLeft(firstPage);
    }
  } finally {
    lock.delete();
  }
  yield* reload();
}

/**
 * Reloads the inbox or the list of notifications without showing progress. The caller doesn't wait for the reload, because a
 * pressed notification must open its scene at once.
 */
export function* refreshList(
  getRows: (state: RootState) => readonly unknown[],
  createLoad: () => SagaGenerator<ApiAction>,
) {
  const isAwaited = (yield* select(getRows)).length === 0;
  yield* fork(reloadAfterFirstPage, yield* createLoad(), isAwaited, function* () {
    yield* put({ ...(yield* createLoad()), ...WITHOUT_PROGRESS });
  });
}
