/*
 * Holds the params of the member's account scenes. Only AccountMembershipPlanDetails requires one,
 * the plan to show; each of the others has none, so it counts as a PlainScene and can be opened by
 * its name alone.
 */
import type { MembershipType } from '../../enums';
import type { NoParams } from './common';

export interface AccountParams {
  Account: NoParams;
  AccountSettings: NoParams;
  AccountSettingsDetails: NoParams;
  AccountSettingsLoginAsCustomer: NoParams;
  AccountSettingsMemberships: NoParams;
  AccountSettingsNotifications: NoParams;
  AccountReviews: NoParams;
  AccountFeedbacks: NoParams;
  AccountSupport: NoParams;
  AccountAppFeedback: NoParams;
  AccountVetLine: NoParams;
  AccountReferFriends: NoParams;
  AccountAllMembershipPlans: NoParams;
  AccountMembershipPlanDetails: { membershipType: MembershipType };
}
