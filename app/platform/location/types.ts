export type Position = { latitude: number; longitude: number };

/** What `getPosition` throws. */
export class PositionError extends Error {
  constructor(
    readonly code: number | string,
    message: string,
  ) {
    super(message);
    this.name = 'PositionError';
  }
}

export type LocationService = {
  /** Asks the member where the platform still allows it; true when the position may be read. */
  askPermission(): Promise<boolean>;
  /** Fails with a PositionError. A phone without reception, or a question left open, may keep it waiting for ever. */
  getPosition(): Promise<Position>;
};
