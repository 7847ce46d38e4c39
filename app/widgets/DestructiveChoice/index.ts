export { DestructiveChoice } from './DestructiveChoice';
