import { confirmationPopup } from './ConfirmationPopup';

/** Asks an owner before a confirmation request is taken back. */
export const UnconfirmApplicationPopup = confirmationPopup('unconfirmApplication', 'accent');
