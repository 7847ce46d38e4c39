import { AppState } from 'react-native';
import { writeStoreNow } from '../../store/persistence/records';
import type { AppStore } from '../configureStore';

/** The phone may end an app that it has put aside without another word. */
export function persistInBackground() {
  const subscription = AppState.addEventListener('change', (state) => {
    if (state !== 'active') writeStoreNow();
  });
  return () => subscription.remove();
}

/** An end in the middle of sending must find what is on its way: otherwise the text would still stand in its box. */
export function persistOutbox({ getState, subscribe }: AppStore) {
  let lastOutbox = getState().app.outbox;
  return subscribe(() => {
    const { outbox } = getState().app;
    if (outbox === lastOutbox) return;
    lastOutbox = outbox;
    writeStoreNow();
  });
}
