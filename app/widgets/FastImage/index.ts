export { /** @public */ AnimatedFastImage, FastImage } from './FastImage';
