/** A height is how far the keyboard reaches up from the bottom edge of the app; 0 while it is hidden. */
export type OnScreenKeyboard = {
  getHeight(): number;
  /** Tells of every change, perhaps more than once, until the returned function is called. */
  listen(listener: (height: number) => void): () => void;
};
