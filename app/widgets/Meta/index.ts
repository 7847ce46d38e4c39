export { Meta } from './Meta';
