export { /** @public */ HEIGHT, HorizontalTabBar } from './HorizontalTabBar';
