import { put } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { showPopup, showToast } from '../../../actions/everyday';
import { isRefusal, isSuccess, request } from '../../../actions/requests/request';
import { isAboutContent } from '../../../actions/requests/verdict';
import { texts } from '../../../texts/texts';
import { finish } from '../../changes/leading';
import { sayRefusal } from '../../changes/refusals';

export function* updateReferAFriendCode(action: AppAction<{ referAFriendCode: string }>) {
  const { referAFriendCode } = action.data;
  const update = yield* request(actions.api.account.updateDetails({ data: { referAFriendCode } }));
  if (isSuccess(update)) {
    yield* put(showToast(texts.toast.referAFriendCodeUpdated));
    yield* finish(action);
  } else if (isRefusal(update)) {
    yield* isAboutContent(update)
      ? put(showPopup(texts.popup.referAFriendCodeUnavailable))
      : sayRefusal(update);
  }
}
