import { settings } from '../../../actions/actions';
import type { ApiDone } from '../../../actions/actionTypes';
import { explainRefusal } from './refusals';

const { FAILURE } = settings.account.updatePushNotificationSubscriptions;

/** After a change of the pushes that the member gets. A success shows in the switch alone. */
export function* updateSubscriptions(update: ApiDone) {
  if (update.status === FAILURE) yield* explainRefusal(update);
}
