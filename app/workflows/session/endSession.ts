import { put } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
import { AVAILABLE_FLOWS } from '../../model/navigation/flows';
import { taskFailed } from '../taskActions';

/**
 * Without a good session the store forgets it, and the member is asked to sign in. Only while a session is being checked: one
 * that ends in use is a `logout` with `sessionEnded`.
 */
export function* endSession(validation: AppAction, error?: string) {
  yield* put(taskFailed(validation, error));
  yield* put(actions.app.startFlow({ flow: AVAILABLE_FLOWS.SIGN_UP }));
}
