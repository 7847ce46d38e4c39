import { AppState } from 'react-native';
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
