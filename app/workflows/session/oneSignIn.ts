import { call } from 'typed-redux-saga';
import type { AppAction } from '../../actions/actionTypes';

type Task<Action> = (action: Action) => Generator;

/** Keeps a provider's sheet from opening while another way into the app is under way: it would outstay the scene. */
export function oneSignIn() {
  let running = 0;

  /** For a task that always runs, since a provider's task performs it as well. */
  const counted = <Action>(task: Task<Action>) =>
    function* (action: Action) {
      running += 1;
      try {
        yield* call(task, action);
      } finally {
        running -= 1;
      }
    };

  const alone = <Action extends AppAction>(task: Task<Action>) =>
    function* (action: Action) {
      if (!running) yield* counted(task)(action);
    };

  return { counted, alone };
}
