export { ImageGallery, styles } from './ImageGallery';
