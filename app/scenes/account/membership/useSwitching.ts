import { actions } from '../../../actions/actions';
import { useProgress } from '../../../hooks/useProgress';

const { createIncompleteMembershipPlan, updateIncompleteMembershipPlan, loadMembership } =
  actions.api.account;

/**
 * A switch of plan lasts until the membership has been loaded anew: only then the member is led on. Nobody switches or
 * pays while a currency is being saved, or it would be in the old one.
 */
export function useSwitching() {
  const { isRunning, hasSucceeded } = useProgress(createIncompleteMembershipPlan());
  const reload = useProgress(loadMembership());
  const isChangingCurrency = useProgress(updateIncompleteMembershipPlan()).isRunning;
  return {
    isChangingCurrency,
    isSwitching: isRunning || (hasSucceeded && reload.isRunning),
  };
}
