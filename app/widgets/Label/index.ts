export { default, styles } from './Label';
