export { KeyboardSpacer } from './KeyboardSpacer';
