import { actions } from '../../../actions/actions';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useMountedLoads } from '../../../hooks/useLoad';
import { useLoadState, useProgress } from '../../../hooks/useProgress';
import { plansQuery } from '../../../model/plansQuery';
import type { MembershipPlan } from '../../../model/records/account';
import { selectors } from '../../../selectors/selectors';

/**
 * Whether the plans held have the prices that the member would pay on the site. Others must not show: those in another
 * currency, or without a code that could not be reckoned in. Nobody waits for a price to pay, since the site tells it as
 * well, but while a currency is being changed: it would be paid in the old one. Who `reloadsOnReturn` them asks for them anew after a
 * visit to the site.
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
