export { default } from './InputSelect';
