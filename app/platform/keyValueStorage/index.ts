import AsyncStorage from '@react-native-async-storage/async-storage';
import { Platform } from 'react-native';
import { inPieces, LONGEST_ON_ANDROID } from './pieces';

export const keyValueStorage = inPieces(
  AsyncStorage,
  Platform.OS === 'android' ? LONGEST_ON_ANDROID : Number.POSITIVE_INFINITY,
);
