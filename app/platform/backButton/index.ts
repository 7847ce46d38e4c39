import { BackHandler } from 'react-native';
import type { BackButton } from './types';

/** Android's back button or back gesture. iOS has no event for either. */
export const backButton: BackButton = {
  listen(handler) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
    return () => subscription.remove();
  },
};
