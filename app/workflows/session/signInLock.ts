import { call } from 'typed-redux-saga';
import type { AppAction } from '../../actions/actionTypes';

type Task<Action> = (action: Action) => Generator;

/**
 * Prevents a provider's sign-in sheet from opening while another sign-in or registration is running. The sheet would
 * stay open after the app has moved on to another scene.
 */
export function createSignInLock() {
  let running = 0;

  /**
   * Runs the task even while another one is running, because a provider's task performs `authenticate` as one of its
   * steps.
   */
  const withSignInLock = <Action>(task: Task<Action>) =>
    function* (action: Action) {
      running += 1;
      try {
        yield* call(task, action);
      } finally {
        running -= 1;
      }
    };

  const unlessSigningIn = <Action extends AppAction>(task: Task<Action>) =>
    function* (action: Action) {
      if (!running) yield* withSignInLock(task)(action);
    };

  return { withSignInLock, unlessSigningIn };
}
