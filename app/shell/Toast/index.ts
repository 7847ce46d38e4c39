export { styles, Toast } from './Toast';
