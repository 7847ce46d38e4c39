export { default, styles } from './Toast';
