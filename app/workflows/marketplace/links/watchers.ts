/*
 * Connects the `linkOpened` action to the workflow that follows the link.
 */
import { actions } from '../../../actions/actions';
import { handleAction } from '../../../actions/requests/handleAction';
import { linkOpened } from './linkOpened';

export function* linkingWorkflows() {
  yield* handleAction(actions.app.linking.linkOpened, () => linkOpened);
}
