export { default, styles } from './FlatListWithHeaderView';
