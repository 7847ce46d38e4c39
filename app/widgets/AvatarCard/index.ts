export { AvatarCard, /** @public */ CARD_WIDTH } from './AvatarCard';
