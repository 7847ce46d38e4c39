import { loadAsync } from 'expo-font';
import { faces, icons } from './fontFiles';

/** On phones each file answers to its own name, and iOS also finds them as one family in their weights. */
export function loadFonts(): Promise<void> {
  return loadAsync({ ...faces, ...icons });
}
