import type { Account, MembershipPlan } from '../../model/records/account';
import type { DeliveryCheck } from '../actionTypes';
import { checkRecord, matchFields } from '../deliveryChecks';
import { generateApiActions, unusedRows } from '../generateApiAction';

/** Looks for a change in a part of the account, such as the settings, which is loaded with the account. */
const checkAccountPart = (part: keyof Account): DeliveryCheck =>
  checkRecord<Account>(
    () => account.actions.load(),
    (loaded, sent) => matchFields(loaded?.[part] as object | undefined, sent),
  );

const chosenPlanCheck: DeliveryCheck = checkRecord<MembershipPlan>(
  () => account.actions.loadIncompleteMembershipPlan(),
  (plan, { membershipPlanId, currencyCode, promoCode }) => {
    const chosen = { ...plan, promoCode: plan?.promoCode?.code };
    return matchFields(chosen, { membershipPlanId, currencyCode, promoCode }) && plan;
  },
);

const loadMembership = [
  'ACCOUNT_MEMBERSHIP_PLAN',
  'LOAD',
  'account/membership-plan/',
  { mayBeMissing: true },
] as const;

export const account = generateApiActions({
  load: ['ACCOUNT', 'LOAD', 'account/', { requiredField: 'id' }],
  create: [
    'ACCOUNT',
    'CREATE',
    'account/',
    {
      requiredField: 'id',
      errorReplyShownBy: 'the registration',
      deliveryCheck: 'None: visitors can load nothing. A second attempt fails, because the address is taken.',
    },
  ],
  updateDetails: [
    'ACCOUNT_DETAILS',
    'UPDATE',
    'account/details/',
    {
      errorReplyShownBy: 'updateReferAFriendCode',
      wholeRecord: ({ account: { details } }) => details,
      deliveryCheck: checkAccountPart('details'),
    },
  ],
  updateSettings: [
    'ACCOUNT_SETTINGS',
    'UPDATE',
    'account/settings/',
    { deliveryCheck: checkAccountPart('settings') },
  ],
  loadMembership,
  loadIncompleteMembershipPlan: [
    'ACCOUNT_MEMBERSHIP_PLAN_INCOMPLETE',
    'LOAD',
    'account/membership-plan/incomplete/',
    { mayBeMissing: true },
  ],
  createIncompleteMembershipPlan: [
    'ACCOUNT_MEMBERSHIP_PLAN_INCOMPLETE',
    'CREATE',
    'account/membership-plan/incomplete/',
    { errorReplyShownBy: 'the task that runs after it', deliveryCheck: chosenPlanCheck },
  ],
  updateIncompleteMembershipPlan: [
    'ACCOUNT_MEMBERSHIP_PLAN_INCOMPLETE',
    'UPDATE',
    'account/membership-plan/incomplete/',
    {
      fillsList: 'chosenPlan',
      errorReplyShownBy: 'applyPromoCode and restorePrices',
      deliveryCheck: chosenPlanCheck,
    },
  ],
  loadSubscribedMembershipPlan: [
    'ACCOUNT_MEMBERSHIP_PLAN_SUBSCRIBED',
    'LOAD',
    'account/membership-plan/subscribed/',
    { mayBeMissing: 'but not after an error reply' },
  ],
  updatePushNotificationSubscriptions: [
    'ACCOUNT_PUSH_NOTIFICATION_SUBSCRIPTIONS',
    'UPDATE',
    'account/notifications/subscriptions/',
    {
      wholeRecord: ({ account: { pushNotificationSubscriptions } }) => pushNotificationSubscriptions,
      deliveryCheck: checkAccountPart('pushNotificationSubscriptions'),
    },
  ],
  requestPasswordReset: [
    'ACCOUNT_PASSWORD_REQUEST',
    'CREATE',
    '/api/v2/account/password-reset/',
    { deliveryCheck: 'None: no load shows whether an e-mail was sent.' },
  ],
  changePassword: [
    'ACCOUNT_CHANGE_PASSWORD',
    'UPDATE',
    'account/settings/change-password/',
    {
      requiredField: 'token',
      errorReplyShownBy: 'changePassword',
      deliveryCheck: 'None: no load returns a password.',
    },
  ],
  updateApp: [
    'ACCOUNT_APP',
    'UPDATE',
    'account/app/',
    { silentBecause: 'The app registers the device by itself.' },
  ],
  loadCard: ['ACCOUNT_CARD', 'LOAD', 'account/card/', { mayBeMissing: true }],
  sendReferralEmail: [
    'ACCOUNT_RAF_SEND_EMAIL',
    'CREATE',
    'account/refer-a-friend/email/',
    { deliveryCheck: 'None: no load shows whether an e-mail was sent.' },
  ],

  ...unusedRows({
    loadDetails: ['ACCOUNT_DETAILS', 'LOAD', 'account/details/', { replyKind: 'record' }],
    updateProfilePhoto: ['ACCOUNT_PROFILE_PHOTO', 'UPDATE', '/api/v2/account/profile/photo/:mediaId:/'],
    loadSettings: ['ACCOUNT_SETTINGS', 'LOAD', 'account/settings/', { replyKind: 'record' }],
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
      { replyKind: 'record' },
    ],
    validateEmail: ['ACCOUNT_VALIDATE_EMAIL', 'CREATE', 'account/validate-email/'],
    createCard: ['ACCOUNT_CARD', 'CREATE', 'account/card/'],
    activateSubscription: ['ACCOUNT_SUBSCRIPTION_ACTIVATE', 'CREATE', 'account/subscription/activate/'],
    loadRefundStatus: ['ACCOUNT_REFUND_STATUS', 'LOAD', 'account/refunds/status/'],
    createRefundRequest: ['ACCOUNT_REFUND_REQUEST', 'CREATE', 'account/refunds/request/'],
  }),
});
