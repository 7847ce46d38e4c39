import { actionsSettings } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { watchTask } from '../../../actions/requests/watchTask';
import { linkOpened } from './linkOpened';

export function* linkingWorkflows() {
  const { REQUEST } = actionsSettings.app.linking.linkOpened;
  yield* watchTask(REQUEST, (action: AppAction<never>) => linkOpened(action));
}
