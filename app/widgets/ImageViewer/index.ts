export { IMAGE_STATE, ImageViewer, PLACEHOLDER_RATIO, styles } from './ImageViewer';
