export { DateRangeListItem } from './DateRangeListItem';
