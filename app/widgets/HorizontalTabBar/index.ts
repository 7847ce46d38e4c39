export { HEIGHT, HorizontalTabBar, styles } from './HorizontalTabBar';
