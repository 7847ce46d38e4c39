import type { Visits } from '../visit';

export const accountVisits: Visits<'account'> = {
  Account: [{ as: 'owner' }, { as: 'sitter' }, { as: 'combined' }, { as: 'partial-owner' }],
  AccountSettings: [{ as: 'owner' }],
  AccountSettingsDetails: [{ as: 'owner' }],
  AccountSettingsLoginAsCustomer: [{ as: 'staff' }],
  AccountSettingsMemberships: [{ as: 'owner' }],
  AccountSettingsNotifications: [{ as: 'owner' }],
  AccountReviews: [{ as: 'combined' }],
  AccountFeedbacks: [{ as: 'combined' }],
  AccountSupport: [{ as: 'owner' }],
  AccountAppFeedback: [{ as: 'owner' }],
  AccountVetLine: [{ as: 'owner' }],
  AccountReferFriends: [{ as: 'owner' }],
  AccountAllMembershipPlans: [{ as: 'partial-owner' }],
  AccountMembershipPlanDetails: [{ as: 'partial-owner', params: () => ({ membershipType: 'homeowner' }) }],
};
