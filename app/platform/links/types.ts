export type Links = {
  canOpenURL(address: string): Promise<boolean>;
  /** Hands an address to the phone: its browser, mail program or dialler. */
  openURL(address: string): Promise<void>;
  /** The link that started the app. */
  getLaunchURL(): Promise<string | null>;
  /** Tells every link that the running app is opened with, until the returned function is called. */
  subscribe(listener: (event: { url: string }) => void): () => void;
};
