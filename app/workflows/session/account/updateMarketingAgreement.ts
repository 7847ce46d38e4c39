import { actions } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { isSuccess, request } from '../../../actions/requests/request';
import type { AccountSettings } from '../../../model/records/account';
import { continueAgreements } from './continueAgreements';

export function* updateMarketingAgreement(action: AppAction<{ hasAcceptedMarketingComms: boolean }>) {
  const { hasAcceptedMarketingComms } = action.data;
  const update = yield* request<AccountSettings>(
    actions.api.account.updateSettings({
      data: { hasAcceptedMarketingComms },
      suppressToastMessage: !action.showToast,
    }),
  );
  if (isSuccess(update)) yield* continueAgreements(update.data);
}
