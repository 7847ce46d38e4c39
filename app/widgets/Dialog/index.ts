export { default } from './Dialog';
