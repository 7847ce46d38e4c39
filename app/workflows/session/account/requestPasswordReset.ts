import { put } from 'typed-redux-saga';
import { settings } from '../../../actions/actions';
import type { ApiDone } from '../../../actions/actionTypes';
import { texts } from '../../../texts/texts';
import { showPopup } from '../../taskActions';

export function* requestPasswordReset({ status, requestData }: ApiDone<unknown, { email: string }>) {
  if (status !== settings.account.requestPasswordReset.SUCCESS) return;
  const { title, message } = texts.popup.passwordResetSent;
  yield* put(showPopup({ title, message: texts.format(message, requestData.email) }));
}
