export { DateBlock, styles } from './DateBlock';
export { formatDay } from './formatDay';
