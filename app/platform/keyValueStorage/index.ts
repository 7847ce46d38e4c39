import AsyncStorage from '@react-native-async-storage/async-storage';
import { Platform } from 'react-native';
import { createStorageInPieces, MAX_LENGTH_ON_ANDROID } from './pieces';

export const keyValueStorage = createStorageInPieces(
  AsyncStorage,
  Platform.OS === 'android' ? MAX_LENGTH_ON_ANDROID : Number.POSITIVE_INFINITY,
);
