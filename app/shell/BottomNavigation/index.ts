export { BottomNavigation, styles } from './BottomNavigation';
export { Tab } from './Tab';
