export { EMPTY_STATE, NoData } from './NoData';
