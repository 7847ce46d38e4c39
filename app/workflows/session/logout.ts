import { call, put, select } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
import { showToast } from '../../actions/everyday';
import { perform } from '../../actions/requests/perform';
import { AppConfig } from '../../config/AppConfig';
import { AVAILABLE_FLOWS } from '../../model/navigation/flows';
import { getActiveFlowRoot } from '../../model/navigation/navigationState';
import { facebookSignIn } from '../../platform/facebookSignIn';
import { googleSignIn } from '../../platform/googleSignIn';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { pushNotifications } from '../../platform/pushNotifications';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { attempt } from '../attempt';
import { detachMember } from './detachMember';
import { restoreStaffSession } from './staffSession';

const { app } = actions;
const { prefix, key } = AppConfig.persistStore;
/** What the phone remembers for itself, whoever uses it. */
const SETTINGS_RECORD = `${prefix}${key}_settings`;
/** Has what the member has written and nobody else has. The store soon writes it anew, without the rest. */
const TEXTS_RECORD = `${prefix}${key}_app_combined`;

async function deleteStoredRecords({ sessionEnded }: AppAction) {
  try {
    const recordsToKeep = sessionEnded ? [SETTINGS_RECORD, TEXTS_RECORD] : [SETTINGS_RECORD];
    const keys = await keyValueStorage.getAllKeys();
    await keyValueStorage.multiRemove(keys.filter((name) => !recordsToKeep.includes(name)));
  } catch (error) {
    if (AppConfig.environment.debugOutput) console.log('Multi Remove error:', error);
  }
}

/** Whoever declines an agreement right after signing in is in that flow already, some scenes further. */
function* openSignUp() {
  const { flowScene, flowSceneName } = getActiveFlowRoot(yield* select(selectors.app.getNavigation));
  const [, next] = flowScene.routes;
  if (flowSceneName !== AVAILABLE_FLOWS.SIGN_UP) {
    yield* put(app.navigation.navigate({ scene: AVAILABLE_FLOWS.SIGN_UP }));
  } else if (next) {
    yield* put(app.navigation.back(next.key));
  }
}

/** A staff member who worked as a customer is back on the page where they chose that customer. */
function* logoutAsCustomer() {
  if (!(yield* restoreStaffSession())) return;
  const validation = yield* perform(app.validateSession({ suppressError: true }));
  // Otherwise the validation has shown what stands in the way.
  if (!validation?.hasEnteredApp) return;
  yield* put(app.startFlow());
  yield* put(app.navigation.reset('Account'));
  yield* put(app.navigation.navigate({ scene: 'AccountSettings' }));
  yield* put(app.navigation.navigate({ scene: 'AccountSettingsLoginAsCustomer' }));
}

/** Signs the member out everywhere on this phone. The store forgot them when the action arrived. */
export function* logout(action: AppAction) {
  // Before anything is waited for: somebody else may enter meanwhile.
  yield* detachMember();
  if (action.sessionEnded) yield* put(showToast(texts.toast.sessionEnded));
  yield* put(app.settings.resetPopUpSeenInAssignments());
  yield* perform(app.clearCookies());

  AppConfig.forcePartialUpgradeScene = AppConfig.upgradeNeeded;
  yield* openSignUp();
  yield* put(app.validateSession({ suppressError: true }));
  // Now, as the next member's records must not be among those that go: what follows may wait for others.
  yield* call(deleteStoredRecords, action);

  // The next member could read them, and press them.
  if (!action.sessionEnded) yield* attempt(pushNotifications.dismissAll);
  yield* attempt(facebookSignIn.logOut);
  // For every member: the store no longer tells who came through Google.
  yield* attempt(googleSignIn.signOut);
  yield* put(app.settings.resetUserAuthenticatedCount());
  yield* logoutAsCustomer();
}
