export { BottomNavigation } from './BottomNavigation';
export { /** @public */ Tab } from './Tab';
