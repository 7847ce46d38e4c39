import { select } from 'typed-redux-saga';
import { selectors } from '../../selectors/selectors';
import { getAgreements } from './agreements';
import { preload } from './enterApp';

/** The store has dropped the records already. Scenes load their own; this is what a start has ready for all of them. */
export function* reloadRecords() {
  const { token } = yield* select(selectors.getSession);
  const plan = yield* select(selectors.getAccountCurrentMembershipPlan);
  const { phase } = getAgreements(yield* select(selectors.getAccountSettings), plan);
  if (token && phase !== 'partial') yield* preload(plan);
}
