import { createExperiment } from './experiments';

/** The keys under which the experiment service knows the app's switches. */
export const OPTIMIZELY_FEATURE_NAMES = {
  APP_IOS_APP_REVIEWS_POPUP_DISABLED: 'app_ios_app_reviews_popup_disabled',
  APP_ANDROID_APP_REVIEWS_POPUP_DISABLED: 'app_android_app_reviews_popup_disabled',
  APP_GOOGLE_SIGN_IN: 'app_google_sign_in',
  APP_GOOGLE_SIGN_UP: 'app_google_sign_up',
  WEB_FEATURE_EVIDENT_CHECKS: 'web_feature_evident_checks',
  APP_FACEBOOK_SIGN_IN: 'app_facebook_sign_in',
  APP_FACEBOOK_SIGN_UP: 'app_facebook_sign_up',
  APP_DELETE_ACCOUNT_AND_DATA: 'app_delete_account_and_data',
  MX_FEATURE_CHRISTMAS_SITS: 'mx_feature_christmas_sits',
} as const;

export const EXPERIMENTS = {
  AA_TEST_EXPERIMENT: createExperiment({ name: 'app_test_aa_experiment', isABCTest: false }),
} as const;
