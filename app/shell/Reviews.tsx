import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { actions } from '../actions/actions';
import { AppConfig } from '../config/AppConfig';
import { OPTIMIZELY_FEATURE_NAMES } from '../model/featureFlags';
import { experiments } from '../platform/experiments';

const POPUP_DISABLED_FLAG = AppConfig.isIOS
  ? OPTIMIZELY_FEATURE_NAMES.APP_IOS_APP_REVIEWS_POPUP_DISABLED
  : OPTIMIZELY_FEATURE_NAMES.APP_ANDROID_APP_REVIEWS_POPUP_DISABLED;

/** Dispatches the request for an app store review once, unless a feature flag disables it. Renders nothing. */
export function Reviews() {
  const dispatch = useDispatch();
  useEffect(() => {
    experiments.onReady().then(() => {
      if (!experiments.isFeatureEnabled(POPUP_DISABLED_FLAG)) dispatch(actions.app.requestAppReviewPopup());
    });
  }, [dispatch]);
  return null;
}
