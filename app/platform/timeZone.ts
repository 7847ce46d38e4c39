import { AppState } from 'react-native';

/**
 * The phones' engine remembers the time zone, and React Native doesn't tell it that a traveller has reached another
 * (facebook/hermes#1751). It remembers it in 32 stretches of time, each until that many others have been asked for: so it
 * is asked for 40, 15 months apart. Fewer would do between zones whose standard time differs, but Brisbane and Sydney
 * differ only in summer.
 */
function forgetTimeZone() {
  for (let stretch = 0; stretch < 40; stretch += 1) new Date(4e10 * stretch).getHours();
}

/** Called before anybody else listens to the app's returns, so that they read the right day. */
export const followTimeZone = () => AppState.addEventListener('change', forgetTimeZone);
