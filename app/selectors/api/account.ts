import type { RootState } from '../../store/types';

export const getSession = (state: RootState) => state.api.session;
/** @public */
export const getSessionStatus = (state: RootState) => state.api.session.status;

/**
 * The parts of the account are empty records until it is loaded.
 * @public
 */
export const getAccount = (state: RootState) => state.api.account;
export const getAccountDetails = (state: RootState) => state.api.account.details;
/** As other records and the scenes' params name the member: the account alone holds a number. Empty without a member. */
export const getAccountId = (state: RootState) => String(state.api.account.details.id ?? '');
export const getAccountSettings = (state: RootState) => state.api.account.settings;
export const getAccountCurrentMembershipPlan = (state: RootState) => state.api.account.membershipPlan;
/** Chosen and not yet paid. */
export const getAccountIncompleteMembershipPlan = (state: RootState) =>
  state.api.account.incompleteMembershipPlan;
export const getAccountSubscribedMembershipPlan = (state: RootState) =>
  state.api.account.subscribedMembershipPlan;
export const getAccountPushNotificationSubscriptions = (state: RootState) =>
  state.api.account.pushNotificationSubscriptions;
/** @public */
export const getAccountWSToken = (state: RootState) => state.api.account.wsToken;
/** @public */
export const getAccountSubscriptionRenewalAmount = (state: RootState) =>
  state.api.account.subscriptionRenewalAmount;
/** @public */
export const getAccountCard = (state: RootState) => state.api.account.card;
