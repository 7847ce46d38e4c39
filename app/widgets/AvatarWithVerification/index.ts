export { type AvatarWithVerificationTypes, default, styles } from './AvatarWithVerification';
