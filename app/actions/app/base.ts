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
  /** The event that tells of the share, with properties beside the chosen app's. */
  analyticsType: EventType;
  analyticsExtraProperties?: Readonly<Record<string, unknown>>;
};

export const base = generateAppActions({
  /** Its data is the push that has opened the app. */
  init: ['APP', 'INIT', withData<Push>()],
  toggleBottomNavigation: ['APP', 'TOGGLE_BOTTOM_NAVIGATION', withData<{ visible: boolean }>()],
  showToastMessage: ['APP', 'SHOW_TOAST', withData<{ message: string }>()],
  showAcknowledgeMessage: ['APP', 'SHOW_ACKNOWLEDGE_MESSAGE', withData<{ title: string; message: string }>()],
  /** `filters` names the method, unless it is the e-mail address. */
  authenticate: ['APP', 'AUTHENTICATE', asChange<Credentials[RegistrationMethod]>()],
  authenticateWithFacebook: ['APP', 'AUTHENTICATE_WITH_FACEBOOK'],
  authenticateWithGoogle: ['APP', 'AUTHENTICATE_WITH_GOOGLE'],
  authenticateWithApple: ['APP', 'AUTHENTICATE_WITH_APPLE'],
  logout: ['APP', 'LOGOUT'],
  /**
   * Empties the member's slices as a logout does, but keeps the session that has just begun. Unsent messages stay until
   * `nextMemberId` tells that somebody else wrote them.
   */
  forgetMember: ['APP', 'FORGET_MEMBER', withData<{ nextMemberId?: string }>()],
  /** Drops all that the server has sent but the account, draws the flow's scenes anew and loads what they need. */
  reloadRecords: ['APP', 'RELOAD_RECORDS'],
  /** Asks for what the scene on top lacks until the server has told it; after an absence, also for what it has refused. */
  loadMissing: ['APP', 'LOAD_MISSING', withData<{ isReturn?: boolean }>()],
  /** Asks for the account until the server has told it: members pay on the site, and on other devices. */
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
  /** The page has sent the payment; this tells the app. The account may have told of it already. */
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
