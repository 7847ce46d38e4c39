import { actions } from '../../../actions/actions';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useProgress } from '../../../hooks/useProgress';
import { selectors } from '../../../selectors/selectors';

const { createIncompleteMembershipPlan, updateIncompleteMembershipPlan, loadMembership } =
  actions.api.account;

/**
 * A switch of plan lasts until the membership has been loaded anew: only then the member is led on. Nobody switches or
 * pays while a currency is being saved, or it would be in the old one, nor before its prices show, which may fail at first.
 */
export function useSwitching() {
  const { isRunning, hasSucceeded } = useProgress(createIncompleteMembershipPlan());
  const reload = useProgress(loadMembership());
  const isSavingCurrency = useProgress(updateIncompleteMembershipPlan()).isRunning;
  const { currencyCode } = useAppSelector(selectors.getAccountIncompleteMembershipPlan);
  const [priced = { currencyCode }] = useAppSelector(selectors.getPlans);
  const isPricedOtherwise = currencyCode !== undefined && priced.currencyCode !== currencyCode;
  const arePricesLoading = useProgress(actions.api.plans.load()).isRunning;
  return {
    isPricedOtherwise,
    isChangingCurrency: isSavingCurrency || (isPricedOtherwise && arePricesLoading),
    isSwitching: isRunning || (hasSucceeded && reload.isRunning),
  };
}
