import type { Account, MembershipPlan } from '../../model/records/account';
import type { Trace } from '../actionTypes';
import { generateApiActions, unsent } from '../generateApiAction';
import { ifHolds, shownIn } from '../traces';

/** The account, which each start asks for, brings its parts. */
const inPart = (part: keyof Account): Trace =>
  shownIn<Account>(
    () => account.actions.load(),
    (held, sent) => ifHolds(held?.[part] as object | undefined, sent),
  );

const chosenPlan: Trace = shownIn<MembershipPlan>(
  () => account.actions.loadIncompleteMembershipPlan(),
  (plan, { membershipPlanId, currencyCode, promoCode }) => {
    const chosen = { ...plan, promoCode: plan?.promoCode?.code };
    return ifHolds(chosen, { membershipPlanId, currencyCode, promoCode }) && plan;
  },
);

const loadMembership = [
  'ACCOUNT_MEMBERSHIP_PLAN',
  'LOAD',
  'account/membership-plan/',
  { mayBeNone: true },
] as const;

export const account = generateApiActions({
  load: ['ACCOUNT', 'LOAD', 'account/', { answerHolds: 'id' }],
  create: [
    'ACCOUNT',
    'CREATE',
    'account/',
    {
      answerHolds: 'id',
      toldBy: 'the registration',
      shownBy: 'Nothing that a visitor may load: a second try is refused, as the address is taken.',
    },
  ],
  updateDetails: [
    'ACCOUNT_DETAILS',
    'UPDATE',
    'account/details/',
    {
      toldBy: 'updateReferAFriendCode',
      wholeRecord: ({ account: { details } }) => details,
      shownBy: inPart('details'),
    },
  ],
  updateSettings: ['ACCOUNT_SETTINGS', 'UPDATE', 'account/settings/', { shownBy: inPart('settings') }],
  loadMembership,
  loadIncompleteMembershipPlan: [
    'ACCOUNT_MEMBERSHIP_PLAN_INCOMPLETE',
    'LOAD',
    'account/membership-plan/incomplete/',
    { mayBeNone: true },
  ],
  createIncompleteMembershipPlan: [
    'ACCOUNT_MEMBERSHIP_PLAN_INCOMPLETE',
    'CREATE',
    'account/membership-plan/incomplete/',
    { toldBy: 'its follower', shownBy: chosenPlan },
  ],
  updateIncompleteMembershipPlan: [
    'ACCOUNT_MEMBERSHIP_PLAN_INCOMPLETE',
    'UPDATE',
    'account/membership-plan/incomplete/',
    { answerFills: 'chosenPlan', toldBy: 'applyPromoCode and restorePrices', shownBy: chosenPlan },
  ],
  loadSubscribedMembershipPlan: [
    'ACCOUNT_MEMBERSHIP_PLAN_SUBSCRIBED',
    'LOAD',
    'account/membership-plan/subscribed/',
    { mayBeNone: 'but not by a refusal' },
  ],
  updatePushNotificationSubscriptions: [
    'ACCOUNT_PUSH_NOTIFICATION_SUBSCRIPTIONS',
    'UPDATE',
    'account/notifications/subscriptions/',
    {
      wholeRecord: ({ account: { pushNotificationSubscriptions } }) => pushNotificationSubscriptions,
      shownBy: inPart('pushNotificationSubscriptions'),
    },
  ],
  requestPasswordReset: [
    'ACCOUNT_PASSWORD_REQUEST',
    'CREATE',
    '/api/v2/account/password-reset/',
    { shownBy: 'Nothing: an e-mail leaves no trace.' },
  ],
  changePassword: [
    'ACCOUNT_CHANGE_PASSWORD',
    'UPDATE',
    'account/settings/change-password/',
    { answerHolds: 'token', toldBy: 'changePassword', shownBy: 'Nothing: no load tells a password.' },
  ],
  updateApp: ['ACCOUNT_APP', 'UPDATE', 'account/app/', { silent: 'The app registers the device by itself.' }],
  loadCard: ['ACCOUNT_CARD', 'LOAD', 'account/card/', { mayBeNone: true }],
  sendReferralEmail: [
    'ACCOUNT_RAF_SEND_EMAIL',
    'CREATE',
    'account/refer-a-friend/email/',
    { shownBy: 'Nothing: an e-mail leaves no trace.' },
  ],

  ...unsent({
    loadDetails: ['ACCOUNT_DETAILS', 'LOAD', 'account/details/', { answers: 'record' }],
    updateProfilePhoto: ['ACCOUNT_PROFILE_PHOTO', 'UPDATE', '/api/v2/account/profile/photo/:mediaId:/'],
    loadSettings: ['ACCOUNT_SETTINGS', 'LOAD', 'account/settings/', { answers: 'record' }],
    loadMembershipPlans: loadMembership,
    createSubscription: ['ACCOUNT_SUBSCRIPTION', 'CREATE', 'account/subscription/'],
    deleteSubscription: ['ACCOUNT_SUBSCRIPTION', 'REMOVE', 'account/subscription/'],
    loadSubscriptionRenewalAmount: [
      'ACCOUNT_SUBSCRIPTION_RENEWAL_AMOUNT',
      'LOAD',
      'account/subscription/renewal-amount/',
    ],
    loadWSToken: ['ACCOUNT_WS_TOKEN', 'LOAD', 'account/ws-token/'],
    loadPushNotificationSubscriptions: [
      'ACCOUNT_PUSH_NOTIFICATION_SUBSCRIPTIONS',
      'LOAD',
      'account/notifications/subscriptions/',
      { answers: 'record' },
    ],
    validateEmail: ['ACCOUNT_VALIDATE_EMAIL', 'CREATE', 'account/validate-email/'],
    createCard: ['ACCOUNT_CARD', 'CREATE', 'account/card/'],
    activateSubscription: ['ACCOUNT_SUBSCRIPTION_ACTIVATE', 'CREATE', 'account/subscription/activate/'],
    loadRefundStatus: ['ACCOUNT_REFUND_STATUS', 'LOAD', 'account/refunds/status/'],
    createRefundRequest: ['ACCOUNT_REFUND_REQUEST', 'CREATE', 'account/refunds/request/'],
  }),
});
