/** Heights are measured from the bottom edge of the app. They are 0 while the keyboard is hidden. */
export type OnScreenKeyboard = {
  getHeight(): number;
  /** Calls the listener at every change, sometimes more than once. Returns the function that unsubscribes. */
  listen(listener: (height: number) => void): () => void;
};
