export { DateRange, styles } from './DateRange';
