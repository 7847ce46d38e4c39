export { DateRangeListItem, styles } from './DateRangeListItem';
