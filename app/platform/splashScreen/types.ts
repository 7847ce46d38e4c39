export type SplashScreen = {
  /** Keeps the splash screen until `hide` is called. Must be called before the first view is drawn. */
  preventAutoHide(): void;
  /** Fades the splash screen out. */
  hide(fadeSeconds: number): void;
};
