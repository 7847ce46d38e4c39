import { actionsSettings } from '../../actions/actions';
import { watchTask } from '../../actions/requests/watchTask';
import { trackAnalyticsEvent } from '../analytics/trackAnalyticsEvent';
import { clearCookies, getCookies } from './cookies';
import { getLocation } from './getLocation';
import { startFlow } from './startFlow';

const { app } = actionsSettings;

/** Starts listening for what concerns the app as a whole and its phone. */
export function* watchApp() {
  yield* watchTask(app.startFlow.REQUEST, startFlow);
  yield* watchTask(app.getLocation.REQUEST, getLocation);
  yield* watchTask(app.getCookies.REQUEST, getCookies);
  yield* watchTask(app.clearCookies.REQUEST, clearCookies, { outlivesLogout: true });
  yield* watchTask(app.trackAnalyticsEvent.REQUEST, trackAnalyticsEvent, { outlivesLogout: true });
}
