/** Returns true if it has handled the press. */
export type BackPressHandler = () => boolean;

export type BackButton = {
  /** Adds a handler, and returns the function that removes it. If no handler returns true, Android leaves the app. */
  listen(handler: BackPressHandler): () => void;
  /** Calls the handlers, the latest first, until one returns true. Returns whether one has. */
  press(): boolean;
};
