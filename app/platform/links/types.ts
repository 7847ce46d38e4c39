export type Links = {
  canOpenURL(address: string): Promise<boolean>;
  /** Opens a URL outside the app, for example in the browser, the mail app or the phone app. */
  openURL(address: string): Promise<void>;
  /** The link that started the app, or null. */
  getLaunchURL(): Promise<string | null>;
  /** Calls the listener for every link that opens the running app. Returns the function that unsubscribes. */
  subscribe(listener: (event: { url: string }) => void): () => void;
};
