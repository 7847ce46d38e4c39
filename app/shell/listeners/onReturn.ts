import { AppState } from 'react-native';

/**
 * Calls the listener whenever the app returns to the foreground, with the time at which it was left. Returns the function that
 * unsubscribes.
 */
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
