import { call } from 'typed-redux-saga';
import type { AppAction } from '../../actions/actionTypes';

type Task<Action> = (action: Action) => Generator;

/** Keeps a provider's sheet from opening while another way into the app is under way: it would outstay the scene. */
export function createSignInLock() {
  let running = 0;

  /** For a task that always runs, since a provider's task performs it as well. */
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
