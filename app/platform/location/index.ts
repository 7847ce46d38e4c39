import { Platform } from 'react-native';
import { type LocationService, PositionError } from './types';

export const location: LocationService = {
  async askPermission() {
    const permissions = await import('expo-location');
    if (Platform.OS === 'ios') {
      const always = await permissions.getBackgroundPermissionsAsync();
      if (!always.granted && always.canAskAgain) await permissions.requestBackgroundPermissionsAsync();
    }
    // On iOS this answer holds, whatever the one above was.
    return (await permissions.requestForegroundPermissionsAsync()).granted;
  },

  async getPosition() {
    const { getCurrentPositionAsync } = await import('expo-location');
    try {
      const { coords } = await getCurrentPositionAsync();
      return { latitude: coords.latitude, longitude: coords.longitude };
    } catch (error) {
      const { code = 'UNKNOWN', message = String(error) } = error as { code?: string; message?: string };
      throw new PositionError(code, message);
    }
  },
};
