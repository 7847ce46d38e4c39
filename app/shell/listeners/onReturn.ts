import { AppState } from 'react-native';

/** Calls the listener whenever the app comes to the front again; gives the function that ends it. */
export function onReturn(listener: () => void) {
  let present = AppState.currentState;
  const subscription = AppState.addEventListener('change', (next) => {
    const isReturn = next === 'active' && present !== 'active';
    present = next;
    if (isReturn) listener();
  });
  return () => subscription.remove();
}
