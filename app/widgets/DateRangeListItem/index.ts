export { default, styles } from './DateRangeListItem';
