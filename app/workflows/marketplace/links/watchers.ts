import { actions } from '../../../actions/actions';
import { serve } from '../../../actions/requests/serve';
import { linkOpened } from './linkOpened';

export function* linkingWorkflows() {
  yield* serve(actions.app.linking.linkOpened, () => linkOpened);
}
