export { AvatarCard, CARD_WIDTH, styles } from './AvatarCard';
