import { EventEmitter } from 'node:events';
import { type AppStateStatus, Platform } from 'react-native';

const events = new EventEmitter().setMaxListeners(0);

/** React Native's own `AppState`. */
export const appState = {
  currentState: 'active' as AppStateStatus,
  addEventListener(name: string, listener: (state: AppStateStatus) => void) {
    events.on(name, listener);
    return { remove: () => void events.off(name, listener) };
  },
};

function tell(state: AppStateStatus) {
  appState.currentState = state;
  events.emit('change', state);
}

/** Android up to 15 pauses the app for every request for a permission, also where the answer is known. */
export async function requestPermission() {
  if (Platform.OS === 'android') for (const state of ['background', 'active'] as const) tell(state);
  return { granted: true };
}
