import { actions } from '../../../actions/actions';
import { useProgress } from '../../../hooks/useProgress';

const { createIncompleteMembershipPlan, loadMembership } = actions.api.account;

/** A switch of plan lasts until the membership has been loaded anew: only then the member is led on. */
export function useSwitching() {
  const { isRunning, hasSucceeded, hasFailed } = useProgress(createIncompleteMembershipPlan());
  const reload = useProgress(loadMembership());
  return {
    isSwitching: isRunning || (hasSucceeded && reload.isRunning),
    hasFailed,
  };
}
