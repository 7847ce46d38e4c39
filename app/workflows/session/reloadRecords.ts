import { select } from 'typed-redux-saga';
import { selectors } from '../../selectors/selectors';
import { getAgreements } from './agreements';
import { preload } from './enterApp';

/**
 * Runs after a scene has failed and the member has pressed "Try again". The reducers have deleted all records. This
 * loads those that are there after every start; scenes load the others themselves.
 */
export function* reloadRecords() {
  const { token } = yield* select(selectors.getSession);
  const plan = yield* select(selectors.getAccountCurrentMembershipPlan);
  const { phase } = getAgreements(yield* select(selectors.getAccountSettings), plan);
  if (token && phase !== 'partial') yield* preload(plan);
}
