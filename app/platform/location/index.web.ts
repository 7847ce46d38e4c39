import { type LocationService, type Position, PositionError } from './types';

export const location: LocationService = {
  /** Opens no dialog. The browser asks the member when the position is read. */
  async requestPermission() {
    // Pages without HTTPS have no geolocation, unless they come from this computer.
    if (!globalThis.navigator?.geolocation) return false;
    const permission = await navigator.permissions?.query({ name: 'geolocation' }).catch(() => undefined);
    return permission?.state !== 'denied';
  },

  getPosition: () =>
    new Promise<Position>((resolve, reject) => {
      navigator.geolocation.getCurrentPosition(
        ({ coords }) => resolve({ latitude: coords.latitude, longitude: coords.longitude }),
        ({ code, message }) => reject(new PositionError(code, message)),
      );
    }),
};
