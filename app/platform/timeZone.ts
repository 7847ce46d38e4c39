import { AppState } from 'react-native';

/**
 * Phones run the app in Hermes, which caches the time zone and doesn't notice when a traveller reaches another
 * (facebook/hermes#1751). The cache holds the offsets of 32 periods. Reading the hour of 40 dates, 15 months apart, replaces
 * them all. With fewer dates, a change between zones that differ only in summer, such as Brisbane and Sydney, might go
 * unnoticed.
 */
function resetTimeZoneCache() {
  for (let period = 0; period < 40; period += 1) new Date(4e10 * period).getHours();
}

/** Must be called before other listeners for `AppState` are added, so that they read the right day. */
export const watchTimeZone = () => AppState.addEventListener('change', resetTimeZoneCache);
