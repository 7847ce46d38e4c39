import { cancel, fork, put, take } from 'typed-redux-saga';
import type { AppAction } from '../../actions/actionTypes';
import { done } from '../taskActions';

const idOf = ({ data, id }: AppAction) => String(data.id || id || '');

function* waitForTheSame(action: AppAction) {
  yield* take(
    (later: { type: unknown }) => later.type === action.type && idOf(later as AppAction) === idOf(action),
  );
}

/** A task whose runs overlap and share one progress: each gets its DONE, but only the latest ends that progress. */
export const endingWithLatest = <Action extends AppAction<object>>(steps: (action: Action) => Generator) =>
  function* (action: Action) {
    const successor = yield* fork(waitForTheSame, action as AppAction);
    yield* steps(action);
    const isOvertaken = !successor.isRunning();
    yield* cancel(successor);
    yield* put(done(action, { isOvertaken }));
  };
