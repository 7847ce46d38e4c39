/*
 * Saves a new referral code for the member and reports the outcome. Success shows a toast and
 * closes the page, while an error reply leaves it open for another try.
 */
import { put } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { showPopup, showToast } from '../../../actions/everyday';
import { isErrorReply, isSuccess, request } from '../../../actions/requests/request';
import { isFinalRejection } from '../../../actions/requests/statusCodes';
import { texts } from '../../../texts/texts';
import { showErrorToast } from '../../changes/errorReplies';
import { closePageGroup } from '../../changes/pageGroup';

export function* updateReferAFriendCode(action: AppAction<{ referAFriendCode: string }>) {
  const { referAFriendCode } = action.data;
  const update = yield* request(actions.api.account.updateDetails({ data: { referAFriendCode } }));
  if (isSuccess(update)) {
    yield* put(showToast(texts.toast.referAFriendCodeUpdated));
    yield* closePageGroup(action);
  } else if (isErrorReply(update)) {
    // A final rejection is explained as an unavailable code, other error replies by the general
    // toast. Without a reply, this task shows nothing.
    yield* isFinalRejection(update)
      ? put(showPopup(texts.popup.referAFriendCodeUnavailable))
      : showErrorToast(update);
  }
}
