export { /** @public */ MAX_ZOOM_LEVEL, /** @public */ MIN_ZOOM_LEVEL, PlacesMap } from './Map';
export type { MapItem } from './markers';
