import { put } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { showToast } from '../../../actions/everyday';
import { isErrorReply, isSuccess, request } from '../../../actions/requests/request';
import { texts } from '../../../texts/texts';
import { taskDone, taskFailed, taskSucceeded } from '../../taskActions';

const { toast } = texts;

export function* changePassword({ data: { password }, ...rest }: AppAction<{ password?: string }>) {
  // SUCCESS, ERROR and DONE repeat the action, so the password must be removed from it. The general error message is
  // suppressed, because a toast reports the failure.
  const action = { ...rest, data: {}, suppressError: true };
  if (!password) {
    yield* put(taskFailed(action));
    yield* put(taskDone(action));
    return;
  }
  const change = yield* request(actions.api.account.changePassword({ data: { newPassword: password } }));
  const isChanged = isSuccess(change);
  if (isChanged) yield* put(showToast(toast.accountPasswordUpdated));
  else if (isErrorReply(change)) yield* put(showToast(toast.errorUpdatingPassword));
  yield* put(isChanged ? taskSucceeded(action) : taskFailed(action));
  yield* put(taskDone(action));
}
