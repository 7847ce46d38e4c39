export type Position = { latitude: number; longitude: number };

/** Thrown by `getPosition`. */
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
  /** Asks the member, if the platform still allows it. Resolves to true if the position may be read. */
  requestPermission(): Promise<boolean>;
  /**
   * Rejects with a `PositionError`. May stay pending for ever, for example without reception or while a permission dialog
   * is open.
   */
  getPosition(): Promise<Position>;
};
