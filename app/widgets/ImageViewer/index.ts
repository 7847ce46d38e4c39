export { default, styles } from './ImageViewer';
