import { AppState } from 'react-native';
import { AppConfig } from '../../config/AppConfig';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { selectors } from '../../selectors/selectors';
import { writeStoreNow } from '../../store/persistence/records';
import type { AppStore } from '../configureStore';

/** Writes the store when the app goes to the background, because the phone may end it there at any time. */
export function persistInBackground() {
  const subscription = AppState.addEventListener('change', (state) => {
    if (state !== 'active') writeStoreNow();
  });
  return () => subscription.remove();
}

/**
 * Writes the store whenever the outbox changes. If the app ends while a message is being sent, the next start must know about
 * it: otherwise the text would still be in the message box.
 */
export function persistOutbox({ getState, subscribe }: AppStore) {
  let lastOutbox = getState().app.outbox;
  return subscribe(() => {
    const { outbox } = getState().app;
    if (outbox === lastOutbox) return;
    lastOutbox = outbox;
    writeStoreNow();
  });
}

/**
 * Reloads this tab of a browser after another tab has signed in as another member. All tabs of an address share the storage, so
 * each would overwrite the other member's records. Tabs of staff don't reload, because staff may be working as a customer in one
 * of them, and a reload ends that work.
 */
export function followMemberOfOtherTabs({ getState }: AppStore) {
  const { prefix, key } = AppConfig.persistStore;
  const stop = keyValueStorage.followOtherTabs?.(`${prefix}${key}_api`, (record) => {
    const state = getState();
    if (selectors.getAccountSettings(state).isStaff || selectors.app.getOriginAuthenticationToken(state))
      return;
    const { id } = selectors.getAccountDetails(state);
    const { details } = JSON.parse(JSON.parse(record).account);
    // Tabs without a member stay as they are, because somebody may be filling in a form there.
    if (id && details.id && details.id !== id) location.reload();
  });
  return () => stop?.();
}
