/** Answers whether it has dealt with the press. */
export type BackPressHandler = () => boolean;

export type BackButton = {
  /**
   * The handler that came last is asked first; when none deals with the press, the phone leaves the app. Gives the
   * function that takes the handler away.
   */
  listen(handler: BackPressHandler): () => void;
};
