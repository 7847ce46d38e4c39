import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { isSuccess, request } from '../../../actions/requests/request';
import { getMembershipType } from '../../../model/membership';
import type { AccountSettings } from '../../../model/records/account';
import { selectors } from '../../../selectors/selectors';
import { done } from '../../taskActions';
import { continueAgreements } from './continueAgreements';

export function* agreeToPolicies(action: AppAction) {
  const { isActive } = getMembershipType(yield* select(selectors.getAccountCurrentMembershipPlan));
  const update = yield* request<AccountSettings>(
    actions.api.account.updateSettings({
      // The terms are those of a paid membership.
      data: { hasAcceptedPrivacyPolicy: true, ...(isActive && { hasAcceptedTnc: true }) },
      suppressToastMessage: true,
    }),
  );
  if (isSuccess(update)) yield* continueAgreements(update.data);
  yield* put(done(action));
}
