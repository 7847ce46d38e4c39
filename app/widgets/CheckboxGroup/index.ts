export { default } from './CheckboxGroup';
