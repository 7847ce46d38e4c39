export { RadioGroup, styles } from './RadioGroup';
