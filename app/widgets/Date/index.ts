export { DateBlock, styles } from './DateBlock';
