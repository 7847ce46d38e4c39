import type { SplashScreen } from './types';

/** Pages have no splash screen. */
export const splashScreen: SplashScreen = { preventAutoHide: () => undefined, hide: () => undefined };
