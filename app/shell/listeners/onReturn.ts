import { AppState } from 'react-native';

/** Calls the listener whenever the app comes to the front again, with the time at which it was left; gives the function that ends it. */
export function onReturn(listener: (leftAt: number) => void) {
  let currentState = AppState.currentState;
  let leftAt = Date.now();
  const subscription = AppState.addEventListener('change', (next) => {
    const isReturn = next === 'active' && currentState !== 'active';
    if (currentState === 'active') leftAt = Date.now();
    currentState = next;
    if (isReturn) listener(leftAt);
  });
  return () => subscription.remove();
}
