import { select } from 'typed-redux-saga';
import type { ApiAction } from '../../../actions/actionTypes';
import { isSuccess, request } from '../../../actions/requests/request';
import { isClosed } from '../../../model/applicationGroups';
import type { Application } from '../../../model/records/assignments';
import type { Id } from '../../../model/records/common';
import type { RootState } from '../../../store/types';

/**
 * The applications or invitations for all these dates, if the server has them: the answer to an earlier try may have been
 * lost. The draft is gone then, for the list has told the store too.
 */
export function* findSent(
  list: ApiAction,
  read: (state: RootState) => readonly Application[],
  sits: readonly Id[],
) {
  if (!isSuccess(yield* request({ ...list, forceReload: true, filters: { limit: 100 } }))) return null;
  const open = (yield* select(read)).filter((one) => !isClosed(one));
  const found = sits.map((sit) => open.find(({ assignmentId }) => String(assignmentId) === String(sit)));
  return found.every((one) => one !== undefined) ? found : null;
}
