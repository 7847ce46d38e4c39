export { ScrollViewWithHeaderView } from './ScrollViewWithHeaderView';
