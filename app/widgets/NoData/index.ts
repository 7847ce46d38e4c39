export { default } from './NoData';
