/*
 * Saves the member's answer about marketing messages and, once the server has accepted it,
 * continues with the next agreement.
 */
import { actions } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { isSuccess, request } from '../../../actions/requests/request';
import { continueAgreements } from './continueAgreements';

export function* updateMarketingAgreement(action: AppAction<{ hasAcceptedMarketingComms: boolean }>) {
  const { hasAcceptedMarketingComms } = action.data;
  // The general toast for changed settings appears only if the action asks for it.
  const update = yield* request(
    actions.api.account.updateSettings({
      data: { hasAcceptedMarketingComms },
      suppressToastMessage: !action.showToast,
    }),
  );
  if (isSuccess(update)) yield* continueAgreements('MarketingAgreement');
}
