/*
 * Saves that the member accepts the policies, and then continues with the agreements that are
 * still open.
 */
import { select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import { isSuccess, request } from '../../../actions/requests/request';
import { getMembershipType } from '../../../model/membership';
import { selectors } from '../../../selectors/selectors';
import { continueAgreements } from './continueAgreements';

export function* agreeToPolicies() {
  const { isActive } = getMembershipType(yield* select(selectors.getAccountCurrentMembershipPlan));
  // Without an active membership, the spread of `false` adds nothing, and only the privacy policy
  // is sent.
  const update = yield* request(
    actions.api.account.updateSettings({
      // The terms apply only to a paid membership.
      data: { hasAcceptedPrivacyPolicy: true, ...(isActive && { hasAcceptedTnc: true }) },
      suppressToastMessage: true,
    }),
  );
  // After a failed update, the page stays open for another try.
  if (isSuccess(update)) yield* continueAgreements();
}
