import { getRandomBytes } from 'expo-crypto';

/** For keys and nonces. React Native lacks the browser's `crypto`. */
export const randomBytes = (length = 32) => getRandomBytes(length);
