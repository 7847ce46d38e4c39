export { default, styles } from './Meta';
