export type StoreReview = {
  isAvailable(): boolean;
  /** Asks for a review in the app's store. The platform decides whether a prompt shows. */
  request(): Promise<void>;
};
