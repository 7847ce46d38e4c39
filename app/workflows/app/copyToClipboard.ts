/*
 * Copies the action's text, or an empty string without one, and shows the toast once the clipboard
 * call has resolved.
 */
import { call, put } from 'typed-redux-saga';
import type { AppAction } from '../../actions/actionTypes';
import { showToast } from '../../actions/everyday';
import { clipboard } from '../../platform/clipboard';
import { texts } from '../../texts/texts';

export function* copyToClipboard(action: AppAction) {
  yield* call(clipboard.setString, action.text ?? '');
  yield* put(showToast(action.toast || texts.toast.copiedToClipboard));
}
