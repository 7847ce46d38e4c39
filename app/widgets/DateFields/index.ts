export { DateFields } from './DateFields';
