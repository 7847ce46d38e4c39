import { notHereYet } from '../notHereYet';
import type { SceneRoutes } from '../sceneRoutes';
import { Account } from './Account/Account';
import { AccountSettings } from './AccountSettings/AccountSettings';
import { AccountFeedbacks, AccountReviews } from './SidesHub';

export const accountRoutes: SceneRoutes<'account'> = {
  ...notHereYet('account'),
  Account: () => Account,
  AccountSettings: () => AccountSettings,
  AccountReviews: () => AccountReviews,
  AccountFeedbacks: () => AccountFeedbacks,
};
