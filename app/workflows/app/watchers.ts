/*
 * Pairs each of eight app actions with the task that carries it out, and leaves the listening to
 * `handleAction`. A binding passes a function that returns the task, not the task itself.
 */
import { actions } from '../../actions/actions';
import { handleAction } from '../../actions/requests/handleAction';
import { trackAnalyticsEvent } from '../analytics/trackAnalyticsEvent';
import { clearCookies, getCookies } from './cookies';
import { copyToClipboard } from './copyToClipboard';
import { customNativeShareFunction } from './customNativeShareFunction';
import { getLocation } from './getLocation';
import { requestAppReviewPopup } from './requestAppReviewPopup';
import { startFlow } from './startFlow';

const { app } = actions;

/** Binds the tasks that start flows, use the phone's services or track events to their actions. */
export function* watchApp() {
  yield* handleAction(app.startFlow, () => startFlow);
  yield* handleAction(app.getLocation, () => getLocation);
  yield* handleAction(app.getCookies, () => getCookies);
  // Of the eight bindings only this one and `trackAnalyticsEvent` pass `outlivesLogout`; the other
  // six rely on what `handleAction` does without it.
  yield* handleAction(app.clearCookies, () => clearCookies, { outlivesLogout: true });
  yield* handleAction(app.copyToClipboard, () => copyToClipboard);
  yield* handleAction(app.customNativeShareFunction, () => customNativeShareFunction);
  yield* handleAction(app.requestAppReviewPopup, () => requestAppReviewPopup);
  yield* handleAction(app.trackAnalyticsEvent, () => trackAnalyticsEvent, { outlivesLogout: true });
}
