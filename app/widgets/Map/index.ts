export { MAX_ZOOM_LEVEL, MIN_ZOOM_LEVEL, PlacesMap } from './Map';
