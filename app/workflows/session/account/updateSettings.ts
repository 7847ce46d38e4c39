import { put } from 'typed-redux-saga';
import { actions, settings } from '../../../actions/actions';
import type { ApiDone } from '../../../actions/actionTypes';
import { showToast } from '../../../actions/everyday';
import { texts } from '../../../texts/texts';

const { SUCCESS } = settings.account.updateSettings;

/**
 * Runs after every change of the account's settings. `goToAppRoot` comes from the last agreement page, after which the
 * member's flow opens.
 */
export function* updateSettings(update: ApiDone) {
  const { goToAppRoot, suppressToastMessage } = update.action;
  if (update.status !== SUCCESS) return;
  if (goToAppRoot) yield* put(actions.app.startFlow());
  else if (!suppressToastMessage) yield* put(showToast(texts.toast.accountSettingsUpdated));
}
