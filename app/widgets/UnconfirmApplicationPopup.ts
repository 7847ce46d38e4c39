import { confirmationPopup } from './ConfirmationPopup';

/** Asks an owner for confirmation before a confirmation request is withdrawn. */
export const UnconfirmApplicationPopup = confirmationPopup('unconfirmApplication', 'accent');
