/*
 * Copies a text to the clipboard, confirms that with a toast and then reports the action as done.
 */
import { call, put } from 'typed-redux-saga';
import type { AppAction } from '../../actions/actionTypes';
import { clipboard } from '../../platform/clipboard';
import { texts } from '../../texts/texts';
import { done, showToast } from '../taskActions';

interface CopyAction extends AppAction {
  text: string;
  /** Confirms the copy in place of the general text. */
  toast?: string;
}

export function* copyToClipboard(action: CopyAction) {
  yield* call(clipboard.setString, action.text);
  // An empty `toast` also gives the general text, because `||` skips every falsy value.
  yield* put(showToast(action.toast || texts.toast.copiedToClipboard));
  yield* put(done(action));
}
