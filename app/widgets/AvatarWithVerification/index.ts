export { AvatarWithVerification, type AvatarWithVerificationTypes, styles } from './AvatarWithVerification';
