/*
 * Confirms in a popup that the reset email was sent, naming the address from the request.
 */
import { put } from 'typed-redux-saga';
import { settings } from '../../../actions/actions';
import type { ApiDone } from '../../../actions/actionTypes';
import { showPopup } from '../../../actions/everyday';
import { texts } from '../../../texts/texts';

export function* requestPasswordReset({ status, requestData }: ApiDone<unknown, { email: string }>) {
  // Any other outcome ends here, without a message from this task.
  if (status !== settings.account.requestPasswordReset.SUCCESS) return;
  const { title, message } = texts.popup.passwordResetSent;
  yield* put(showPopup({ title, message: texts.format(message, requestData.email) }));
}
