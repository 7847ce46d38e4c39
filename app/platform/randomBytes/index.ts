import { getRandomBytes } from 'expo-crypto';

/** For keys and nonces; the browser's own `crypto` is missing on phones. */
export const randomBytes = (length = 32) => getRandomBytes(length);
