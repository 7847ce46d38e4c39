export { SideAvatarCardListItem } from './SideAvatarCardListItem';
