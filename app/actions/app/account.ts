import { generateAppActions, sending } from '../generateAppAction';

export const account = generateAppActions({
  updateReferAFriendCode: ['ACCOUNT_REFER_A_FRIEND_CODE', 'UPDATE', sending<{ referAFriendCode: string }>()],
  agreeToPolicies: ['ACCOUNT_POLICIES_AGREEMENTS', 'UPDATE', sending()],
  updateMarketingAgreement: [
    'ACCOUNT_MARKETING_AGREEMENTS',
    'UPDATE',
    sending<{ hasAcceptedMarketingComms: boolean }>(),
  ],
  applyPromoCode: [
    'ACCOUNT_APPLY_PROMO_CODE',
    'UPDATE',
    sending<{ promoCode: string; currencyCode?: string }>(),
  ],
  changePassword: ['ACCOUNT_CHANGE_PASSWORD', 'UPDATE', sending<{ password?: string }>()],
});
