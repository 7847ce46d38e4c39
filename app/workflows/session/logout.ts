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
/** The phone's own settings, which don't depend on the member. */
const SETTINGS_RECORD = `${prefix}${key}_settings`;
/**
 * Contains the member's drafts and unsent messages, which are stored nowhere else. The store soon writes this record
 * again without its other contents.
 */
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

/**
 * Opens the first scene of the sign-up flow. A member who declines an agreement right after signing in is already in
 * that flow, some scenes further.
 */
function* openSignUp() {
  const { flowScene, flowSceneName } = getActiveFlowRoot(yield* select(selectors.app.getNavigation));
  const [, next] = flowScene.routes;
  if (flowSceneName !== AVAILABLE_FLOWS.SIGN_UP) {
    yield* put(app.navigation.navigate({ scene: AVAILABLE_FLOWS.SIGN_UP }));
  } else if (next) {
    yield* put(app.navigation.back(next.key));
  }
}

/** Returns a staff member who worked as a customer to the page where they chose that customer. */
function* logoutAsCustomer() {
  if (!(yield* restoreStaffSession())) return;
  const validation = yield* perform(app.validateSession({ suppressError: true }));
  // If the staff member hasn't entered the app, the validation has opened another page, such as an agreement.
  if (!validation?.hasEnteredApp) return;
  yield* put(app.startFlow());
  yield* put(app.navigation.reset('Account'));
  yield* put(app.navigation.navigate({ scene: 'AccountSettings' }));
  yield* put(app.navigation.navigate({ scene: 'AccountSettingsLoginAsCustomer' }));
}

/**
 * Signs the member out of everything on this phone. The reducers have already deleted the member's records from the
 * store.
 */
export function* logout(action: AppAction) {
  // Do this before the first wait, because another member may sign in during that.
  yield* detachMember();
  if (action.sessionEnded) yield* put(showToast(texts.toast.sessionEnded));
  yield* put(app.settings.resetPopUpSeenInAssignments());
  yield* perform(app.clearCookies());

  AppConfig.forcePartialUpgradeScene = AppConfig.upgradeNeeded;
  yield* openSignUp();
  yield* put(app.validateSession({ suppressError: true }));
  // Delete the records now, because the steps below may take long. The next member may have signed in by then, and
  // their records would be deleted too.
  yield* call(deleteStoredRecords, action);

  // Otherwise the next member could read this member's notifications, and press them. If the session has ended by itself,
  // the same member may return. So `requestAccount` removes the notifications only if another member signs in.
  if (!action.sessionEnded) yield* attempt(pushNotifications.dismissAll);
  yield* attempt(facebookSignIn.logOut);
  // For every member, because the store no longer knows who has signed in through Google.
  yield* attempt(googleSignIn.signOut);
  yield* put(app.settings.resetUserAuthenticatedCount());
  yield* logoutAsCustomer();
}
