export { InputSelect } from './InputSelect';
