import { generateAppActions } from '../generateAppAction';

export const account = generateAppActions({
  updateReferAFriendCode: ['ACCOUNT_REFER_A_FRIEND_CODE', 'UPDATE'],
  agreeToPolicies: ['ACCOUNT_POLICIES_AGREEMENTS', 'UPDATE'],
  updateMarketingAgreement: ['ACCOUNT_MARKETING_AGREEMENTS', 'UPDATE'],
  applyPromoCode: ['ACCOUNT_APPLY_PROMO_CODE', 'UPDATE'],
  changePassword: ['ACCOUNT_CHANGE_PASSWORD', 'UPDATE'],
});
