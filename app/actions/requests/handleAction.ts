import type { ApiActionSettings, ApiDone, AppAction } from '../actionTypes';
import { type TaskFunction, type TaskOptions, watchTask } from './watchTask';

/**
 * Runs a task for each app action that `create` makes. Pass the task as `() => loadListing`. With Metro's
 * `inlineRequires`, its module is then only loaded at the first of these actions, and doesn't delay the start of the app.
 */
export function handleAction<Action extends AppAction<object>>(
  create: (payload: never) => Action,
  task: () => TaskFunction<NoInfer<Action>>,
  options?: TaskOptions,
) {
  const { type } = (create as () => Action)();
  return watchTask(type, (action: Action) => task()(action), options);
}

/** Runs a task after each of these requests, on its DONE. */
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

/** Runs a task after every change, on its DONE. */
export const runAfterChanges = (task: () => TaskFunction<ApiDone>) =>
  watchTask(isEndOfChange, (done: ApiDone) => task()(done));
