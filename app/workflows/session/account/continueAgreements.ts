import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import { selectors } from '../../../selectors/selectors';
import { getAgreements, startMemberFlow } from '../agreements';

/**
 * Goes on from an answered page: to the next that the member must answer, else into their flow. Whoever doesn't pay
 * any more answers one page at a time; the next start asks for the rest.
 */
export function* continueAgreements() {
  const plan = yield* select(selectors.getAccountCurrentMembershipPlan);
  const { phase, openPages } = getAgreements(yield* select(selectors.getAccountSettings), plan);
  // The policies are the first page: they never follow another.
  const scene = phase === 'expired' ? undefined : openPages.find((page) => page !== 'PoliciesAgreements');
  yield* put(
    scene
      ? actions.app.navigation.modalFade({ scene, params: { membershipType: plan.membershipType } })
      : startMemberFlow(phase),
  );
}
