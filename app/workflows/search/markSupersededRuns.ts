import { cancel, fork, put, take } from 'typed-redux-saga';
import type { AppAction } from '../../actions/actionTypes';
import { taskDone } from '../taskActions';

const idOf = ({ data, id }: AppAction) => String(data.id || id || '');

function* waitForNextRun(action: AppAction) {
  yield* take(
    (later: { type: unknown }) => later.type === action.type && idOf(later as AppAction) === idOf(action),
  );
}

/**
 * Wraps a task whose runs may overlap and share one progress. Each run gets its own DONE, but only the latest run's DONE
 * ends the progress.
 */
export const markSupersededRuns = <Action extends AppAction<object>>(steps: (action: Action) => Generator) =>
  function* (action: Action) {
    const nextRun = yield* fork(waitForNextRun, action as AppAction);
    yield* steps(action);
    const isSuperseded = !nextRun.isRunning();
    yield* cancel(nextRun);
    yield* put(taskDone(action, { isSuperseded }));
  };
