export {
  /** @public */ AnimatedAvatarPhoto,
  AvatarPhoto,
  type AvatarPhotoType,
  /** @public */ BORDER_WIDTH,
} from './AvatarPhoto';
