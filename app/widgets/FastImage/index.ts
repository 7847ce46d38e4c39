export { AnimatedFastImage, FastImage, styles } from './FastImage';
