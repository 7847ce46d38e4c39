export type SplashScreen = {
  /** Keeps the picture of the starting phone until `hide`; too late once the first view is drawn. */
  preventAutoHide(): void;
  /** Fades the picture of the starting phone away. */
  hide(fadeSeconds: number): void;
};
