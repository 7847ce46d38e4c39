export type ScreenReader = {
  /** Has these words read out, after what is being said. Nothing shows. */
  announce(text: string): void;
};
