export { AvatarCard, CARD_WIDTH } from './AvatarCard';
