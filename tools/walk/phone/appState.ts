import { EventEmitter } from 'node:events';
import { type AppStateStatus, Platform } from 'react-native';

const events = new EventEmitter().setMaxListeners(0);

/** Replaces React Native's `AppState`. */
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

/** Uses another app for a time, in ms. No timer runs meanwhile. */
export function leaveAppFor(time: number) {
  changeState('background');
  jest.setSystemTime(Date.now() + time);
  changeState('active');
}

/**
 * Android pauses the app while a system dialog covers it. Up to Android 15 it does so even for a permission that is
 * already granted, when no dialog shows.
 */
export function showSystemDialog() {
  if (Platform.OS !== 'android') return;
  changeState('background');
  changeState('active');
}
