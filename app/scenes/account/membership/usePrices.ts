import { actions } from '../../../actions/actions';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useMountedLoads } from '../../../hooks/useLoad';
import { useLoadState, useProgress } from '../../../hooks/useProgress';
import { plansQuery } from '../../../model/plansQuery';
import type { MembershipPlan } from '../../../model/records/account';
import { selectors } from '../../../selectors/selectors';

/**
 * `hasPrices`: whether the stored plans have the prices that the member would pay on the website. Prices in another
 * currency, or without the member's promo code, must not be shown. Only while `isChangingCurrency`, the prices in the old
 * currency stay.
 *
 * A member may pay before the prices have loaded, since the website shows them too. While `isChangingCurrency` the member
 * must wait, because the website would otherwise still use the old currency.
 *
 * With `reloadsOutdated` the prices are loaded again when they are out of date, not only after a failure.
 */
export function usePrices({ currencyCode, promoCode }: MembershipPlan, reloadsOutdated = false) {
  const [storedPlan] = useAppSelector(selectors.getPlans);
  const load = actions.api.plans.load({ filters: plansQuery(currencyCode, promoCode?.code) });
  useMountedLoads((isWanted = () => reloadsOutdated) => [load].filter(isWanted));
  const { isRunning, hasSucceeded } = useProgress(load);
  const isSavingCurrency = useProgress(actions.api.account.updateIncompleteMembershipPlan()).isRunning;

  const isInCurrency = !currencyCode || !storedPlan || storedPlan.currencyCode === currencyCode;
  const isPromoCodeApplied = hasSucceeded || storedPlan?.promoCode?.code === promoCode?.code;
  const isChangingCurrency = isSavingCurrency || (isRunning && !isInCurrency);
  const hasPrices = storedPlan !== undefined && (isChangingCurrency || (isInCurrency && isPromoCodeApplied));
  return { hasPrices, isChangingCurrency, loadState: useLoadState(load, hasPrices) };
}
