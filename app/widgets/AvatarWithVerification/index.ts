export {
  AvatarWithVerification,
  /** @public */ type AvatarWithVerificationTypes,
} from './AvatarWithVerification';
