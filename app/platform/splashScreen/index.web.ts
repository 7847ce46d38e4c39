import type { SplashScreen } from './types';

/** A page starts without one. */
export const splashScreen: SplashScreen = { preventAutoHide: () => undefined, hide: () => undefined };
