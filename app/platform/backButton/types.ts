/** Returns true if it has handled the press. */
export type BackPressHandler = () => boolean;

export type BackButton = {
  /**
   * Calls the handlers, the latest first, until one returns true. If none does, the phone leaves the app. Returns the
   * function that removes the handler.
   */
  listen(handler: BackPressHandler): () => void;
};
