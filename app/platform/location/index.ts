import { Platform } from 'react-native';
import { ensurePermission } from '../permission';
import { type LocationService, PositionError } from './types';

export const location: LocationService = {
  async askPermission() {
    const library = await import('expo-location');
    if (Platform.OS === 'ios') {
      await ensurePermission(
        library.getBackgroundPermissionsAsync,
        library.requestBackgroundPermissionsAsync,
      );
    }
    // On iOS this answer holds, whatever the one above was.
    return ensurePermission(library.getForegroundPermissionsAsync, library.requestForegroundPermissionsAsync);
  },

  async getPosition() {
    const { getCurrentPositionAsync } = await import('expo-location');
    try {
      // Where Android's location is off, its question whether to turn it on would pause the app at every start.
      const { coords } = await getCurrentPositionAsync({ mayShowUserSettingsDialog: false });
      return { latitude: coords.latitude, longitude: coords.longitude };
    } catch (error) {
      const { code = 'UNKNOWN', message = String(error) } = error as { code?: string; message?: string };
      throw new PositionError(code, message);
    }
  },
};
