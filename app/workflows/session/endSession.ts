import { put } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
import { AVAILABLE_FLOWS } from '../../model/navigation/flows';
import { taskFailed } from '../taskActions';

/**
 * Ends a validation that found no valid session. The store deletes the session on this ERROR, and the sign-up flow
 * opens. Use this only during a validation. A session that ends while the member uses the app is ended with `logout`
 * and `sessionEnded`.
 */
export function* endSession(validation: AppAction, error?: string) {
  yield* put(taskFailed(validation, error));
  yield* put(actions.app.startFlow({ flow: AVAILABLE_FLOWS.SIGN_UP }));
}
