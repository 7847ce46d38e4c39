import { actions } from '../../../actions/actions';
import { useProgress } from '../../../hooks/useProgress';

const { createIncompleteMembershipPlan, loadMembership } = actions.api.account;

/**
 * Whether the member is switching to another plan. That lasts until the membership has been reloaded, because only then
 * does the app open the next page.
 */
export function useIsSwitchingPlan() {
  const { isRunning, hasSucceeded } = useProgress(createIncompleteMembershipPlan());
  const reload = useProgress(loadMembership());
  return isRunning || (hasSucceeded && reload.isRunning);
}
