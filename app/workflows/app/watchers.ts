import { actions } from '../../actions/actions';
import { serve } from '../../actions/requests/serve';
import { trackAnalyticsEvent } from '../analytics/trackAnalyticsEvent';
import { clearCookies, getCookies } from './cookies';
import { copyToClipboard } from './copyToClipboard';
import { customNativeShareFunction } from './customNativeShareFunction';
import { getLocation } from './getLocation';
import { requestAppReviewPopup } from './requestAppReviewPopup';
import { startFlow } from './startFlow';

const { app } = actions;

/** Starts listening for what concerns the app as a whole and its phone. */
export function* watchApp() {
  yield* serve(app.startFlow, () => startFlow);
  yield* serve(app.getLocation, () => getLocation);
  yield* serve(app.getCookies, () => getCookies);
  yield* serve(app.clearCookies, () => clearCookies, { outlivesLogout: true });
  yield* serve(app.copyToClipboard, () => copyToClipboard);
  yield* serve(app.customNativeShareFunction, () => customNativeShareFunction);
  yield* serve(app.requestAppReviewPopup, () => requestAppReviewPopup);
  yield* serve(app.trackAnalyticsEvent, () => trackAnalyticsEvent, { outlivesLogout: true });
}
