export { /** @public */ IMAGE_STATE, ImageViewer, /** @public */ PLACEHOLDER_RATIO } from './ImageViewer';
