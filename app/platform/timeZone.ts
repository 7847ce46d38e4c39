import { AppState } from 'react-native';

/**
 * The phones' engine remembers the time zone, and React Native doesn't tell it that a traveller has reached another
 * (facebook/hermes#1751). It only notices when asked for a local time that lies far from all others it was asked for.
 * Called before anybody else listens to the app's returns, so that they read the right day.
 */
export const followTimeZone = () =>
  AppState.addEventListener('change', () => new Date(Date.now() * Math.random()).getHours());
