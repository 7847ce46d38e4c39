export { default, HEIGHT, styles } from './HorizontalTabBar';
