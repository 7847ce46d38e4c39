export { HomeMap } from './HomeMap';
