export { default, styles } from './RadioGroup';
