import { actions } from '../../../actions/actions';
import { useProgress } from '../../../hooks/useProgress';

const { createIncompleteMembershipPlan, loadMembership } = actions.api.account;

/** A switch of plan lasts until the membership has been loaded anew: only then the member is led on. */
export function useIsSwitchingPlan() {
  const { isRunning, hasSucceeded } = useProgress(createIncompleteMembershipPlan());
  const reload = useProgress(loadMembership());
  return isRunning || (hasSucceeded && reload.isRunning);
}
