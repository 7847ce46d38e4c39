export type ScreenReader = {
  /** Makes the screen reader say the text, after what it is saying now. Shows nothing. */
  announce(text: string): void;
};
