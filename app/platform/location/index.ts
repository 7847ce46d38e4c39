import { Platform } from 'react-native';
import { ensurePermission } from '../permission';
import { type LocationService, PositionError } from './types';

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
    const { getCurrentPositionAsync } = await import('expo-location');
    try {
      // If the location is turned off on Android, the system would otherwise ask to turn it on. That would pause the app at
      // every start.
      const { coords } = await getCurrentPositionAsync({ mayShowUserSettingsDialog: false });
      return { latitude: coords.latitude, longitude: coords.longitude };
    } catch (error) {
      const { code = 'UNKNOWN', message = String(error) } = error as { code?: string; message?: string };
      throw new PositionError(code, message);
    }
  },
};
