export { type Field, FormFields } from './FormFields';
