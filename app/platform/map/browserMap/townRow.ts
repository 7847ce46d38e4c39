/**
 * A town as `artwork/towns.ts` writes it, with the radius of its built-up area, and the first zoom at which its name shows.
 */
export type TownRow = [name: string, latitude: number, longitude: number, kilometres: number, zoom: number];

/** From this zoom on, the map names towns instead of countries. */
export const TOWN_ZOOM = 6;

/** Up to this zoom, the short table of towns (`coarseTowns`) is enough. */
export const LAST_COARSE_ZOOM = 8;
