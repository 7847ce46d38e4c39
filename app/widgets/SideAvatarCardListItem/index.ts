export { SideAvatarCardListItem, styles } from './SideAvatarCardListItem';
