export { default, styles } from './SideAvatarCardListItem';
