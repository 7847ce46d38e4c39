export { AnimatedAvatarPhoto, AvatarPhoto, type AvatarPhotoType, BORDER_WIDTH, styles } from './AvatarPhoto';
