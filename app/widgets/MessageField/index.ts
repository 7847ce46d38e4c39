export { MessageField } from './MessageField';
