import { call, put, race, take } from 'typed-redux-saga';
import { actionsSettings } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
import { done } from '../taskActions';

/** Ends a task at a logout: what it still has to do is for a member who left. */
export const untilLogout = <Action extends AppAction>(task: (action: Action) => Generator) =>
  function* (action: Action) {
    const { logout } = yield* race({
      end: call(task, action),
      logout: take(actionsSettings.app.logout.REQUEST),
    });
    // Without its data, which may hold a password.
    if (logout) yield* put(done(action, { data: {} }));
  };
