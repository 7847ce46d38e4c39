import { actions } from '../../actions/actions';
import { serve } from '../../actions/requests/serve';
import { trackAnalyticsEvent } from '../analytics/trackAnalyticsEvent';
import { clearCookies, getCookies } from './cookies';
import { getLocation } from './getLocation';
import { startFlow } from './startFlow';

const { app } = actions;

/** Starts listening for what concerns the app as a whole and its phone. */
export function* watchApp() {
  yield* serve(app.startFlow, () => startFlow);
  yield* serve(app.getLocation, () => getLocation);
  yield* serve(app.getCookies, () => getCookies);
  yield* serve(app.clearCookies, () => clearCookies, { outlivesLogout: true });
  yield* serve(app.trackAnalyticsEvent, () => trackAnalyticsEvent, { outlivesLogout: true });
}
