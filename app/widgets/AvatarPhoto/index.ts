export { AnimatedAvatarPhoto, type AvatarPhotoType, BORDER_WIDTH, default, styles } from './AvatarPhoto';
