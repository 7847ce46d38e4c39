export { FlatListWithHeaderView, styles } from './FlatListWithHeaderView';
