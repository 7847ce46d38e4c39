/*
 * Declares the app actions with which members change their account: refer-a-friend code, policies,
 * marketing consent, promo code and password. All are `UPDATE`s made with `asChange`, so the name
 * in front tells them apart.
 */
import { asChange, generateAppActions } from '../generateAppAction';

export const account = generateAppActions({
  updateReferAFriendCode: ['ACCOUNT_REFER_A_FRIEND_CODE', 'UPDATE', asChange<{ referAFriendCode: string }>()],
  agreeToPolicies: ['ACCOUNT_POLICIES_AGREEMENTS', 'UPDATE', asChange()],
  updateMarketingAgreement: [
    'ACCOUNT_MARKETING_AGREEMENTS',
    'UPDATE',
    asChange<{ hasAcceptedMarketingComms: boolean }>(),
  ],
  applyPromoCode: [
    'ACCOUNT_APPLY_PROMO_CODE',
    'UPDATE',
    asChange<{ promoCode: string; currencyCode?: string }>(),
  ],
  changePassword: ['ACCOUNT_CHANGE_PASSWORD', 'UPDATE', asChange<{ password?: string }>()],
});
