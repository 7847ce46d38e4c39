export type SplashScreen = {
  /** Fades the picture of the starting phone away. */
  hide(fadeSeconds: number): void;
};
