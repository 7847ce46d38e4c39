/*
 * Sets up the two sign-in libraries and connects the store to the listeners. Each listener is
 * called once with the store and returns its own function that ends it; `startListening` gathers
 * these, so its caller has just one function to keep.
 */
import { buildSetting } from '../../platform/buildSettings';
import { facebookSignIn } from '../../platform/facebookSignIn';
import { googleSignIn } from '../../platform/googleSignIn';
import type { AppStore } from '../configureStore';
import { reloadOnReturn, reloadUncoveredScenes } from './absences';
import { endRevokedSession } from './appleCredential';
import { goBackOnPress } from './backPresses';
import { updateBottomBar } from './bottomBar';
import { followConnection } from './connection';
import { endCustomerSessionOnReturn } from './customerSession';
import { receiveLinks } from './deepLinks';
import { showErrors } from './errors';
import { identifyExperimentUser } from './experimentUser';
import { receivePushes } from './pushes';
import { renewOnReturn } from './sessionRenewal';
import { followMemberOfOtherTabs, persistInBackground, persistOutbox } from './storedRecords';

/**
 * The listeners start in this order and are also stopped in it, not in reverse. A new one belongs
 * here only if it returns a function, because the stop loop calls each result.
 */
const listeners = [
  endCustomerSessionOnReturn,
  renewOnReturn,
  persistInBackground,
  persistOutbox,
  followMemberOfOtherTabs,
  followConnection,
  receiveLinks,
  endRevokedSession,
  receivePushes,
  reloadOnReturn,
  goBackOnPress,
  updateBottomBar,
  reloadUncoveredScenes,
  showErrors,
  identifyExperimentUser,
];

/** Starts all listeners between the store and the phone's services. Returns the function that stops them. */
export function startListening(store: AppStore) {
  googleSignIn.configure({
    webClientId: buildSetting('GOOGLE_CLIENT_ID'),
    iosClientId: buildSetting('IOS_GOOGLE_CLIENT_ID'),
  });
  facebookSignIn.initialise();
  // `map` starts the listeners at once, when both sign-in libraries have been configured.
  const stops = listeners.map((listen) => listen(store));
  return () => {
    for (const stop of stops) stop();
  };
}
