import type { BrowserInput } from './browserInputTypes';

/** Phones have neither wheel nor arrow keys. */
export const browserInput: BrowserInput = {
  claimGestures: () => () => {},
  listenToArrowKeys: () => () => {},
};
