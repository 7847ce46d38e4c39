import { AppState } from 'react-native';

/**
 * The phones' engine remembers the time zone, and React Native doesn't tell it that a traveller has reached another
 * (facebook/hermes#1751). It remembers it in 32 stretches of time, each until that many others have been asked for: so it
 * is asked for 40, 15 months apart. Fewer would do between zones whose standard time differs, but Brisbane and Sydney
 * differ only in summer.
 */
function resetTimeZoneCache() {
  for (let period = 0; period < 40; period += 1) new Date(4e10 * period).getHours();
}

/** Called before anybody else listens to the app's returns, so that they read the right day. */
export const watchTimeZone = () => AppState.addEventListener('change', resetTimeZoneCache);
