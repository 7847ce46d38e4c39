/** A town as `artwork/towns.ts` writes it: how far its houses reach, and the zoom from which it is named. */
export type TownRow = [name: string, latitude: number, longitude: number, kilometres: number, zoom: number];

/** From here on the map names towns in place of countries. */
export const TOWN_ZOOM = 6;

/** Up to this zoom the short table of towns is enough. */
export const LAST_COARSE_ZOOM = 8;
