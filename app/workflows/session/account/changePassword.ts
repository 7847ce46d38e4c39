import { put } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { showToast } from '../../../actions/everyday';
import { isSuccess, request } from '../../../actions/requests/request';
import { texts } from '../../../texts/texts';
import { done, failed, succeeded } from '../../taskActions';

const { toast } = texts;

export function* changePassword({ data: { password }, ...rest }: AppAction<{ password?: string }>) {
  // Every outcome repeats its action; the password goes to the server only.
  const action = { ...rest, data: {} };
  if (!password) {
    yield* put(failed(action));
    yield* put(done(action));
    return;
  }
  const change = yield* request(actions.api.account.changePassword({ data: { newPassword: password } }));
  const isChanged = isSuccess(change);
  yield* put(showToast(isChanged ? toast.accountPasswordUpdated : toast.errorUpdatingPassword));
  yield* put(isChanged ? succeeded(action) : failed(action));
  yield* put(done(action));
}
