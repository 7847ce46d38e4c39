export { Meta, styles } from './Meta';
