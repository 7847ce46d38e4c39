export { default, IMAGE_STATE, PLACEHOLDER_RATIO, styles } from './ImageViewer';
