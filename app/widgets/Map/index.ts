export { default, MAX_ZOOM_LEVEL, MIN_ZOOM_LEVEL } from './Map';
