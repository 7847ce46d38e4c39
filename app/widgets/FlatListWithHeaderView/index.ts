export { FlatListWithHeaderView, FOLLOWED_DISTANCE, styles } from './FlatListWithHeaderView';
