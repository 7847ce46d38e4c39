export type StoreReview = {
  isAvailable(): boolean;
  /** Asks for a review in the app's store; whether anything shows is the platform's decision. */
  request(): Promise<void>;
};
