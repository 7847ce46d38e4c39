export { DateBlock } from './DateBlock';
export { formatDay } from './formatDay';
