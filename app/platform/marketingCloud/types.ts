/** The app's own native part that ties this device to a contact of the marketing cloud's push service. */
export type MarketingCloud = {
  identify(contactKey: string): void;
  unidentify(contactKey: string): void;
  setContactKey(contactKey: string): void;
};
