/*
 * Creates the popups that ask for confirmation at the steps of an application, all through one
 * factory, so that they differ only in the arguments given here.
 */
import { confirmationPopup } from '../../../../widgets/ConfirmationPopup';

export const ConfirmInvitationPopup = confirmationPopup('confirmInvitation', 'small');
export const ConfirmSitPopup = confirmationPopup('confirmSit', 'accent');
export const ConfirmAvailabilityPopup = confirmationPopup('confirmAvailability', 'accent', {
  androidButtonWidth: 80,
});

export const ConfirmSitterPopup = confirmationPopup('confirmSitter', 'accent');
export const ShortlistSitterPopup = confirmationPopup('shortlistSitter', 'darkPrimary');
export const UnShortlistSitterPopup = confirmationPopup('unShortlistSitter', 'darkPrimary');
