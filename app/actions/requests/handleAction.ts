import type { ApiActionSettings, ApiDone, AppAction } from '../actionTypes';
import { type TaskFunction, type TaskOptions, watchTask } from './watchTask';

/**
 * Binds a task to an app action, whose data it must fit. The task is named inside a function, so that its module
 * runs at its first action and not at the start.
 */
export function handleAction<Action extends AppAction<object>>(
  create: (payload: never) => Action,
  task: () => TaskFunction<NoInfer<Action>>,
  options?: TaskOptions,
) {
  const { type } = (create as () => Action)();
  return watchTask(type, (action: Action) => task()(action), options);
}

/** The same for an after-effect, which starts on the DONE of these server actions and names the reply it expects. */
export function runAfter<Reply, Request>(
  requests: readonly ApiActionSettings[],
  task: () => TaskFunction<ApiDone<Reply, Request>>,
) {
  return watchTask(
    requests.map(({ DONE }) => DONE),
    (done: ApiDone<Reply, Request>) => task()(done),
  );
}

function isEndOfChange(action: { type: string }): action is ApiDone {
  const { apiAction } = action as Partial<ApiDone>;
  return apiAction !== undefined && action.type === apiAction.DONE && apiAction.verb !== 'GET';
}

/** The same for every change, whatever its resource. */
export const runAfterChanges = (task: () => TaskFunction<ApiDone>) =>
  watchTask(isEndOfChange, (done: ApiDone) => task()(done));
