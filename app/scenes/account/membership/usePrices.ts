import { actions } from '../../../actions/actions';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useMountedLoads } from '../../../hooks/useLoad';
import { useLoadState, useProgress } from '../../../hooks/useProgress';
import { plansQuery } from '../../../model/plansQuery';
import type { MembershipPlan } from '../../../model/records/account';
import { selectors } from '../../../selectors/selectors';

/**
 * `hasPrices`: whether the stored plans have the prices that the member would pay on the website. Prices in another
 * currency, or without the member's promo code, must not be shown.
 *
 * A member may pay before the prices have loaded, since the website shows them too. Only while `isChangingCurrency` they
 * must wait, because otherwise they would pay in the old currency.
 *
 * With `reloadsOnReturn` the prices are loaded again after a visit to the website.
 */
export function usePrices({ currencyCode, promoCode }: MembershipPlan, reloadsOnReturn = false) {
  const [priced] = useAppSelector(selectors.getPlans);
  const load = actions.api.plans.load({
    filters: plansQuery(currencyCode, promoCode?.code),
    forceReload: true,
  });
  useMountedLoads((isWanted = () => reloadsOnReturn) => [load].filter(isWanted));
  const { isRunning, hasSucceeded } = useProgress(load);
  const isSavingCurrency = useProgress(actions.api.account.updateIncompleteMembershipPlan()).isRunning;

  const isInCurrency = !currencyCode || !priced || priced.currencyCode === currencyCode;
  const isPromoCodeApplied = hasSucceeded || priced?.promoCode?.code === promoCode?.code;
  const isChangingCurrency = isSavingCurrency || (isRunning && !isInCurrency);
  const hasPrices = priced !== undefined && (isChangingCurrency || (isInCurrency && isPromoCodeApplied));
  return { hasPrices, isChangingCurrency, loadState: useLoadState(load, hasPrices) };
}
