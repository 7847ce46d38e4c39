import { Platform } from 'react-native';
import { ensurePermission } from '../permission';
import { type LocationService, PositionError } from './types';

/** In ms. Measuring the position may take 10 s, and an older one is good enough to search nearby. */
const MAX_AGE = 3_600_000;

export const location: LocationService = {
  async requestPermission() {
    const library = await import('expo-location');
    if (Platform.OS === 'ios') {
      await ensurePermission(
        library.getBackgroundPermissionsAsync,
        library.requestBackgroundPermissionsAsync,
      );
    }
    // Only the foreground permission decides. On iOS too, a granted background permission isn't enough.
    return ensurePermission(library.getForegroundPermissionsAsync, library.requestForegroundPermissionsAsync);
  },

  async getPosition() {
    const { getCurrentPositionAsync, getLastKnownPositionAsync } = await import('expo-location');
    try {
      const { coords } =
        (await getLastKnownPositionAsync({ maxAge: MAX_AGE })) ??
        // If the location is turned off on Android, the system would otherwise ask to turn it on. That would pause the app at
        // every start.
        (await getCurrentPositionAsync({ mayShowUserSettingsDialog: false }));
      return { latitude: coords.latitude, longitude: coords.longitude };
    } catch (error) {
      const { code = 'UNKNOWN', message = String(error) } = error as { code?: string; message?: string };
      throw new PositionError(code, message);
    }
  },
};
