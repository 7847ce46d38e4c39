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

function changeState(state: AppStateStatus) {
  appState.currentState = state;
  events.emit('change', state);
}

/**
 * Android pauses the app under whatever covers it, and up to 15 also for a request whose answer is known, where nothing
 * shows.
 */
export function cover() {
  if (Platform.OS !== 'android') return;
  changeState('background');
  changeState('active');
}
