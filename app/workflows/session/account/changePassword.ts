import { put } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { showToast } from '../../../actions/everyday';
import { isRefusal, isSuccess, request } from '../../../actions/requests/request';
import { texts } from '../../../texts/texts';
import { done, failed, succeeded } from '../../taskActions';

const { toast } = texts;

export function* changePassword({ data: { password }, ...rest }: AppAction<{ password?: string }>) {
  // Every outcome repeats its action; the password goes to the server only. A toast tells of the failure.
  const action = { ...rest, data: {}, suppressError: true };
  if (!password) {
    yield* put(failed(action));
    yield* put(done(action));
    return;
  }
  const change = yield* request(actions.api.account.changePassword({ data: { newPassword: password } }));
  const isChanged = isSuccess(change);
  if (isChanged) yield* put(showToast(toast.accountPasswordUpdated));
  else if (isRefusal(change)) yield* put(showToast(toast.errorUpdatingPassword));
  yield* put(isChanged ? succeeded(action) : failed(action));
  yield* put(done(action));
}
