import { AppState } from 'react-native';
import { writeStoreNow } from '../../store/persistence/records';

/** The phone may end an app that it has put aside without another word. */
export function writeRecordsOnLeaving() {
  const subscription = AppState.addEventListener('change', (state) => {
    if (state !== 'active') writeStoreNow();
  });
  return () => subscription.remove();
}
