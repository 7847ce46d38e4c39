import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import { selectors } from '../../../selectors/selectors';
import { type AgreementPage, getAgreements, startMemberFlow } from '../agreements';

/**
 * Opens the next agreement page that the member must answer, or their own flow if there is none. Runs after such a page
 * was answered, and when the flow no longer fits the member's plan. Expired members answer only one page at a time, and
 * the next start asks for the rest. `answeredPage` doesn't open again, because the server's reply to the answer may still
 * have the old settings.
 */
export function* continueAgreements(answeredPage?: AgreementPage) {
  const plan = yield* select(selectors.getAccountCurrentMembershipPlan);
  const { phase, unansweredPages } = getAgreements(yield* select(selectors.getAccountSettings), plan);
  // The policies are always the first page, so they never follow another one.
  const scene =
    phase === 'expired'
      ? undefined
      : unansweredPages.find((page) => page !== 'PoliciesAgreements' && page !== answeredPage);
  yield* put(
    scene
      ? actions.app.navigation.modalFade({ scene, params: { membershipType: plan.membershipType } })
      : startMemberFlow(phase),
  );
}
