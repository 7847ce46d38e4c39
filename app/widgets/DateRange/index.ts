export { default, styles } from './DateRange';
