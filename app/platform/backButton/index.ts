import { BackHandler } from 'react-native';
import type { BackButton } from './types';

/** Android's own button or gesture; iOS has none. */
export const backButton: BackButton = {
  listen(handler) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
    return () => subscription.remove();
  },
};
