/** The native module that links this phone to a contact of the marketing cloud, which sends the push notifications. */
export type MarketingCloud = {
  identify(contactKey: string): void;
  unidentify(contactKey: string): void;
  setContactKey(contactKey: string): void;
};
