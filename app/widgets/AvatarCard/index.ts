export { CARD_WIDTH, default, styles } from './AvatarCard';
