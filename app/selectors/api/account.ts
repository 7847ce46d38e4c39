import type { RootState } from '../../store/types';

export const getSession = (state: RootState) => state.api.session;
/** @public */
export const getSessionStatus = (state: RootState) => state.api.session.status;

/**
 * All parts of the account. They are empty objects until it is loaded.
 * @public
 */
export const getAccount = (state: RootState) => state.api.account;
export const getAccountDetails = (state: RootState) => state.api.account.details;
/**
 * The member's id as a string, like in other records and in the params of scenes. In the account it is a number. Empty if
 * nobody is signed in.
 */
export const getAccountId = (state: RootState) => String(state.api.account.details.id ?? '');
export const getAccountSettings = (state: RootState) => state.api.account.settings;
export const getAccountCurrentMembershipPlan = (state: RootState) => state.api.account.membershipPlan;
/** The plan that the member has chosen but not paid yet. */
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
