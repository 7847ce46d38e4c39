export { UnconfirmApplicationPopup } from './UnconfirmApplicationPopup';
