export { AnimatedFastImage, default, styles } from './FastImage';
