export { type ScrollViewWithHeaderProps, ScrollViewWithHeaderView } from './ScrollViewWithHeaderView';
