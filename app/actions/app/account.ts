import { carrying, generateAppActions } from '../generateAppAction';

export const account = generateAppActions({
  updateReferAFriendCode: [
    'ACCOUNT_REFER_A_FRIEND_CODE',
    'UPDATE',
    carrying<{ referAFriendCode: string; callerScene?: string }>(),
  ],
  agreeToPolicies: ['ACCOUNT_POLICIES_AGREEMENTS', 'UPDATE'],
  updateMarketingAgreement: [
    'ACCOUNT_MARKETING_AGREEMENTS',
    'UPDATE',
    carrying<{ hasAcceptedMarketingComms: boolean }>(),
  ],
  applyPromoCode: [
    'ACCOUNT_APPLY_PROMO_CODE',
    'UPDATE',
    carrying<{ promoCode: string; currencyCode?: string }>(),
  ],
  changePassword: ['ACCOUNT_CHANGE_PASSWORD', 'UPDATE', carrying<{ password?: string }>()],
});
