export { default, styles } from './DateBlock';
