import { loadAsync } from 'expo-font';
import { faces, icons } from './fontFiles';

/** Registers each font file under its own name. iOS also finds the text fonts as the weights of one family. */
export function loadFonts(): Promise<void> {
  return loadAsync({ ...faces, ...icons });
}
