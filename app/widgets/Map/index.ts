export { MAX_ZOOM_LEVEL, MIN_ZOOM_LEVEL, PlacesMap } from './Map';
export type { MapItem } from './markers';
