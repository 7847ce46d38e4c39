/*
 * Connects the names of the account scenes with the components that show them. Navigation refers
 * to a scene by its key here, as in `modalNavigate({ scene: 'AccountAllMembershipPlans' })`, so
 * renaming a key means changing its callers too.
 */
import type { SceneRoutes } from '../sceneRoutes';
import { Account } from './Account/Account';
import { AccountReferFriends } from './AccountReferFriends/AccountReferFriends';
import { AccountSettings } from './AccountSettings/AccountSettings';
import { AccountSettingsDetails } from './AccountSettingsDetails/AccountSettingsDetails';
import { AccountSettingsLoginAsCustomer } from './AccountSettingsLoginAsCustomer';
import { AccountSettingsNotifications } from './AccountSettingsNotifications/AccountSettingsNotifications';
import { AccountAppFeedback } from './contact/AccountAppFeedback';
import { AccountSupport } from './contact/AccountSupport';
import { AccountVetLine } from './contact/AccountVetLine';
import { AccountAllMembershipPlans } from './membership/AccountAllMembershipPlans';
import { AccountMembershipPlanDetails } from './membership/AccountMembershipPlanDetails';
import { AccountSettingsMemberships } from './membership/AccountSettingsMemberships';
import { AccountFeedbacks, AccountReviews } from './SidesHub';

/**
 * Each entry is a function that returns the component. The import is therefore read when the
 * function is called and not while this module loads, which matters if a scene's own imports lead
 * back here.
 */
export const accountRoutes: SceneRoutes<'account'> = {
  Account: () => Account,
  AccountSettings: () => AccountSettings,
  AccountSettingsDetails: () => AccountSettingsDetails,
  AccountSettingsLoginAsCustomer: () => AccountSettingsLoginAsCustomer,
  AccountSettingsMemberships: () => AccountSettingsMemberships,
  AccountSettingsNotifications: () => AccountSettingsNotifications,
  // This scene and `AccountFeedbacks` have separate components, but both come from `SidesHub`.
  AccountReviews: () => AccountReviews,
  AccountFeedbacks: () => AccountFeedbacks,
  AccountSupport: () => AccountSupport,
  AccountAppFeedback: () => AccountAppFeedback,
  AccountVetLine: () => AccountVetLine,
  AccountReferFriends: () => AccountReferFriends,
  AccountAllMembershipPlans: () => AccountAllMembershipPlans,
  AccountMembershipPlanDetails: () => AccountMembershipPlanDetails,
};
