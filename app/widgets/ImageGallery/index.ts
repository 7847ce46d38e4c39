export { default, styles } from './ImageGallery';
