export { default, styles } from './BottomNavigation';
export { Tab } from './Tab';
