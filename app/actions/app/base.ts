import type { AnalyticsEventData, EventType } from '../../model/analytics/events';
import type { Push } from '../../model/notifications';
import type { MembershipPlan } from '../../model/records/account';
import type { Credentials, Registration, RegistrationMethod } from '../../model/registrationMethods';
import { asChange, generateAppActions, withData } from '../generateAppAction';
import type { PhotoUpload, PickedPhoto } from './marketplaceData';

export type Share = {
  subject: string;
  message: string;
  url: string;
  /** The analytics event of the share. It names the app that the member has chosen. */
  analyticsType: EventType;
  /** Further properties of that event. */
  analyticsExtraProperties?: Readonly<Record<string, unknown>>;
};

export const base = generateAppActions({
  /** Its data is the push notification that has opened the app, if there was one. */
  init: ['APP', 'INIT', withData<Push>()],
  toggleBottomNavigation: ['APP', 'TOGGLE_BOTTOM_NAVIGATION', withData<{ visible: boolean }>()],
  showToastMessage: ['APP', 'SHOW_TOAST', withData<{ message: string }>()],
  showAcknowledgeMessage: ['APP', 'SHOW_ACKNOWLEDGE_MESSAGE', withData<{ title: string; message: string }>()],
  /** `filters.method` is the way to sign in. Without it, members sign in with their e-mail address. */
  authenticate: ['APP', 'AUTHENTICATE', asChange<Credentials[RegistrationMethod]>()],
  authenticateWithFacebook: ['APP', 'AUTHENTICATE_WITH_FACEBOOK'],
  authenticateWithGoogle: ['APP', 'AUTHENTICATE_WITH_GOOGLE'],
  authenticateWithApple: ['APP', 'AUTHENTICATE_WITH_APPLE'],
  logout: ['APP', 'LOGOUT'],
  /**
   * Deletes the member's records from the store like a logout, but keeps the new session, the client state and the statuses of
   * app actions. Unsent messages stay, unless `nextMemberId` shows that they are another member's.
   */
  forgetMember: ['APP', 'FORGET_MEMBER', withData<{ nextMemberId?: string }>()],
  /** Deletes all records except the account, remounts the scenes of the flow, and loads what they need. */
  reloadRecords: ['APP', 'RELOAD_RECORDS'],
  /**
   * Loads missing data of the top scene, and data that is out of date, and retries until the server replies. `withRejected` also
   * repeats once the loads that the server has rejected. `isRetry` leaves out data that is only out of date.
   */
  loadMissing: ['APP', 'LOAD_MISSING', withData<{ withRejected?: boolean; isRetry?: boolean }>()],
  /**
   * Makes everything that was loaded before out of date, because others may have changed it. The scene on top reloads at once,
   * covered scenes when they are uncovered, and all other records when they are next needed.
   */
  reloadAll: ['APP', 'RELOAD_ALL'],
  /** Reloads the scene on top after a message. If more follow, the next reload waits until none has come for ten seconds. */
  reloadAfterMessage: ['APP', 'RELOAD_AFTER_MESSAGE'],
  /** Reloads the account until the server replies. Members may have paid on the website, or on another device. */
  refreshAccount: ['APP', 'REFRESH_ACCOUNT'],
  validateSession: ['APP', 'VALIDATE_SESSION'],
  renewSession: ['APP', 'RENEW_SESSION'],
  offlineValidateSession: ['APP', 'OFFLINE_VALIDATE_SESSION'],
  getLocation: ['APP', 'GET_LOCATION'],
  getCookies: ['APP', 'GET_COOKIES'],
  clearCookies: ['APP', 'CLEAR_COOKIES'],
  updateLocation: ['APP', 'UPDATE_LOCATION', withData<Record<'latitude' | 'longitude', number | null>>()],
  copyToClipboard: ['APP', 'COPY_TO_CLIPBOARD'],
  sendMessagePhoto: ['APP', 'SEND_MESSAGE_PHOTO', withData<PickedPhoto>()],
  uploadPhoto: ['APP', 'UPLOAD_PHOTO', withData<PhotoUpload>()],
  startFlow: ['APP', 'START_FLOW'],
  trackAnalyticsEvent: ['APP', 'TRACK_ANALYTICS_EVENT', withData<AnalyticsEventData>()],
  createAccount: ['APP', 'CREATE_ACCOUNT', asChange<Registration>()],
  createAccountWithFacebook: ['APP', 'CREATE_ACCOUNT_FACEBOOK'],
  createAccountWithApple: ['APP', 'CREATE_ACCOUNT_APPLE'],
  createAccountWithGoogle: ['APP', 'CREATE_ACCOUNT_GOOGLE'],
  /** Dispatched when the payment page reports a payment. The account may already have a newer plan than `previousPlan`. */
  reloadAfterPaymentInWebView: [
    'APP',
    'RELOAD_AFTER_PAYMENT_IN_WEB_VIEW',
    asChange<{ previousPlan: MembershipPlan }>(),
  ],
  updateConnectionStatus: ['APP', 'UPDATE_CONNECTION_STATUS', withData<{ isConnected: boolean }>()],
  loginAsCustomer: ['APP', 'AUTH_LOGIN_AS_CUSTOMER', asChange<{ email: string }>()],
  requestAppReviewPopup: ['APP', 'REQUEST_APP_REVIEW_POPUP'],
  customNativeShareFunction: ['APP', 'CUSTOM_NATIVE_SHARE_FUNCTION', withData<Share>()],
  changeExperimentOverride: ['APP', 'CHANGE_EXPERIMENT_OVERRIDE'],
});
