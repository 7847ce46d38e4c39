import { hideAsync, preventAutoHideAsync, setOptions } from 'expo-splash-screen';
import { Platform } from 'react-native';
import type { SplashScreen } from './types';

export const splashScreen: SplashScreen = {
  preventAutoHide() {
    // Android removes its splash screen itself as soon as the first view is drawn.
    if (Platform.OS === 'ios') preventAutoHideAsync().catch(() => undefined);
  },

  hide(fadeSeconds) {
    setOptions({ fade: true, duration: fadeSeconds * 1000 });
    hideAsync().catch(() => undefined);
  },
};
